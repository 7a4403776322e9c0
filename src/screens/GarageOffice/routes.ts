import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { GarageOfficeParams } from '#/navigation/params/garageOffice';
import { isContactCentre, mayManageGarage, worksForGarage } from '#/records/roles';

export const garageOfficeRoutes: Routes<GarageOfficeParams> = {
  SPSalesReport: { for: worksForGarage },
  SpServicedVehicle: { for: worksForGarage, title: 'menu:served' },
  VehicleEntryExit: {},
  CheckInOut: { for: worksForGarage, title: 'menu:check_in' },
  SPPriceUpdate: { for: mayManageGarage, title: 'menu:service_price' },
  jobCard: {},
  loadJobCard: { title: 'jobCard:title' },
  jobCardListForAdmin: { for: isContactCentre, title: 'jobCard:title' },
  jobCardPrompt: {
    screen: lazy(() => import('./JobCardPrompt')),
    header: false,
    shown: 'prompt',
    leadsTo: 'loadJobCard',
  },
  addItems: { title: { en: 'Add Items', bn: 'Add Items' }, shown: 'animated' },
  addItemInfo: { title: { en: 'Add Item Info', bn: 'Add Item Info' }, shown: 'animated' },
  inventory: { title: 'garage:parts_title', params: { modalState: false } },
  productEntry: { title: { en: 'Product Entry', bn: 'Product Entry' }, shown: 'animated' },
  productSearch: { title: 'garage:parts_search_title' },
  productDetails: { title: 'garage:parts_details_title' },
  productFilter: { title: { en: 'Product Filter', bn: 'Product Filter' }, shown: 'animated' },
  TechnicianList: { for: mayManageGarage, title: 'menu:technicians' },
  TechnicianDetails: { for: mayManageGarage, title: { en: 'Technician Details', bn: 'টেকনিশিয়ান' } },
  Performance: { for: mayManageGarage, title: 'menu:performance' },
  editGarageProile: { for: worksForGarage, title: 'garageProfile:title' },
};
