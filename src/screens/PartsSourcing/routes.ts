import type { Routes } from '#/components/page/route';
import type { PartsSourcingParams } from '#/navigation/params/partsSourcing';
import { isSupplier } from '#/records/roles';

export const partsSourcingRoutes: Routes<PartsSourcingParams> = {
  reqPartsList: { for: isSupplier, title: 'garage:parts_details_title' },
  reqPartsListBidding: { title: 'garage:parts_details_title', outside: true },
  ProductSourcing: { title: { en: 'Requisition list', bn: 'রিকুইজিশন লিস্ট' }, outside: true },
  PartsAdding: { title: 'jobCard:addParts' },
  productSourcingDetails: { title: { en: 'Bid', bn: 'বিড' }, outside: true },
  productBidList: { title: { en: 'My Bid', bn: 'আমার বিড' }, outside: true },
  BidDetails: { title: { en: 'Bid Details', bn: 'বিড ডিটেইলস' }, outside: true },
  CustomerReq: { title: { en: 'Spare Parts', bn: 'স্পেয়ার পার্টস' }, outside: true },
  TeamList: { for: isSupplier, title: 'menu:team', outside: true },
  PartsManagement: { title: 'menu:parts', outside: true },
  SupplierDetails: { title: { en: 'Parts Supplier', bn: 'পার্টস সাপ্লাইয়ার' } },
  VoiceTest: { title: { en: 'Voice', bn: 'Voice' } },
};
