import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { GarageOfficeParams } from '#/navigation/params/garageOffice';

export const garageOfficeRoutes: Routes<GarageOfficeParams> = {
  SPSalesReport: {},
  SpServicedVehicle: { title: 'menu:served' },
  VehicleEntryExit: {},
  CheckInOut: { title: 'menu:check_in' },
  SPPriceUpdate: { title: 'menu:service_price' },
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
  TechnicianList: { title: 'menu:technicians' },
  TechnicianDetails: { title: { en: 'Technician Details', bn: 'টেকনিশিয়ান' } },
  Performance: { title: 'menu:performance' },
  editGarageProile: { title: 'garageProfile:title' },
};
