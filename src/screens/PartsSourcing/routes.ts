import type { Routes } from '#/components/page/route';
import type { PartsSourcingParams } from '#/navigation/params/partsSourcing';
import { isSupplier } from '#/records/roles';

export const partsSourcingRoutes: Routes<PartsSourcingParams> = {
  reqPartsList: { for: isSupplier, title: 'garage:parts_details_title' },
  reqPartsListBidding: { title: 'garage:parts_details_title' },
  ProductSourcing: { title: { en: 'Requisition list', bn: 'রিকুইজিশন লিস্ট' } },
  PartsAdding: { title: 'jobCard:addParts' },
  productSourcingDetails: { title: { en: 'Bid', bn: 'বিড' } },
  productBidList: { title: { en: 'My Bid', bn: 'আমার বিড' } },
  BidDetails: { title: { en: 'Bid Details', bn: 'বিড ডিটেইলস' } },
  CustomerReq: { title: { en: 'Spare Parts', bn: 'স্পেয়ার পার্টস' } },
  TeamList: { for: isSupplier, title: 'menu:team' },
  PartsManagement: { title: 'menu:parts' },
  SupplierDetails: { title: { en: 'Parts Supplier', bn: 'পার্টস সাপ্লাইয়ার' } },
  VoiceTest: { title: { en: 'Voice', bn: 'Voice' } },
};
