import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { GarageOfficeParams } from '#/navigation/params/garageOffice';

export const garageOfficeRoutes: Routes<GarageOfficeParams> = {
  SPSalesReport: {},
  SpServicedVehicle: { title: { en: 'Serviced Vehicles', bn: 'গ্রাহকের গাড়ি' } },
  VehicleEntryExit: {},
  CheckInOut: { title: { en: 'Check in/Check out', bn: 'চেক ইন/চেক আউট' } },
  SPPriceUpdate: { title: { en: 'Service Price', bn: 'সার্ভিস প্রাইস' } },
  jobCard: {},
  loadJobCard: { title: 'jobCard:title' },
  jobCardListForAdmin: { title: 'jobCard:title' },
  jobCardPrompt: { screen: lazy(() => import('./JobCardPrompt')), header: false, shown: 'prompt' },
  addItems: { title: { en: 'Add Items', bn: 'Add Items' }, shown: 'animated' },
  addItemInfo: { title: { en: 'Add Item Info', bn: 'Add Item Info' }, shown: 'animated' },
  inventory: { title: 'garage:parts_title', params: { modalState: false } },
  productEntry: { title: { en: 'Product Entry', bn: 'Product Entry' }, shown: 'animated' },
  productSearch: { title: 'garage:parts_search_title' },
  productDetails: { title: 'garage:parts_details_title' },
  productFilter: { title: { en: 'Product Filter', bn: 'Product Filter' }, shown: 'animated' },
  TechnicianList: { title: { en: 'Technician List', bn: 'টেকনিশিয়ান লিস্ট' } },
  TechnicianDetails: { title: { en: 'Technician Details', bn: 'টেকনিশিয়ান' } },
  Performance: { title: { en: 'Performance', bn: 'পারফরম্যান্স' } },
  editGarageProile: { title: 'garageProfile:title' },
};
