/*
 * Describes the garage office screens to the navigation: which component a route name opens, whom
 * it is for and how it is presented. Screens are given as functions that call import(), so a
 * screen's module is loaded when its function runs and not together with this table. The `for`
 * entries are predicates on the user taken from the roles module. Titles come as a translation
 * key, as a pair of texts or as a function of the route's parameters.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { anId, takes } from '#/navigation/outside';
import type { GarageOfficeParams } from '#/navigation/params/garageOffice';
import { isContactCentre, isFuelAttendant, mayManageGarage, worksForGarage } from '#/records/roles';

/**
 * The keys are the names that navigate() is called with, so their spelling is part of the
 * contract: the pencil in the garage profile header opens 'editGarageProile' exactly as it is
 * written here. Rename a key together with its callers and with GarageOfficeParams.
 */
export const garageOfficeRoutes: Routes<GarageOfficeParams> = {
  SPSalesReport: { screen: lazy(() => import('./reports/SalesReport')), for: worksForGarage },
  SpServicedVehicle: {
    screen: lazy(() => import('./reports/ServicedVehicles')),
    for: worksForGarage,
    title: 'menu:served',
    outside: true,
  },
  VehicleEntryExit: {
    screen: lazy(() => import('./reports/GateLog')),
    // Wider than the other garage routes: a fuel attendant gets in as well, even without working
    // for a garage. The arrow function is needed to join two predicates into the single one that
    // `for` takes.
    for: (user) => worksForGarage(user) || isFuelAttendant(user),
    title: 'menu:entryExit',
    outside: true,
  },
  CheckInOut: {
    screen: lazy(() => import('./reports/CheckInOut')),
    for: worksForGarage,
    title: 'menu:check_in',
    outside: true,
  },
  SPPriceUpdate: {
    screen: lazy(() => import('./garage/ServicePrices')),
    for: mayManageGarage,
    title: 'menu:service_price',
  },
  jobCard: {
    screen: lazy(() => import('./jobCard/JobCard')),
    // With reqId 52 the title reads "Job Card(52)" in English; without a reqId it falls back to
    // the general title. Both languages are built here because the number has to go inside the
    // text.
    title: ({ reqId }) => (reqId ? { en: `Job Card(${reqId})`, bn: `জব কার্ড(${reqId})` } : 'jobCard:title'),
    visit: 'reqId',
  },
  loadJobCard: {
    screen: lazy(() => import('./LoadJobCard')),
    title: 'jobCard:title',
    outside: takes({ id: anId }, 'id'),
  },
  jobCardListForAdmin: {
    screen: lazy(() => import('./JobCardsForReview')),
    for: isContactCentre,
    title: 'jobCard:title',
    outside: true,
  },
  jobCardPrompt: {
    screen: lazy(() => import('./JobCardPrompt')),
    header: false,
    shown: 'prompt',
  },
  addItems: {
    screen: lazy(() => import('./jobCard/AddItems')),
    title: { en: 'Add Items', bn: 'Add Items' },
    shown: 'animated',
  },
  addItemInfo: {
    screen: lazy(() => import('./jobCard/NewTaskPage')),
    title: { en: 'Add Item Info', bn: 'Add Item Info' },
    shown: 'animated',
  },
  inventory: {
    screen: lazy(() => import('./parts/Inventory')),
    for: worksForGarage,
    title: 'garage:parts_title',
    params: { modalState: false },
  },
  productEntry: {
    screen: lazy(() => import('./parts/PartEntry')),
    for: worksForGarage,
    title: { en: 'Product Entry', bn: 'Product Entry' },
    shown: 'animated',
    outside: true,
  },
  productSearch: {
    screen: lazy(() => import('./parts/PartsSearch')),
    for: worksForGarage,
    title: 'garage:parts_search_title',
    outside: true,
  },
  productDetails: { screen: lazy(() => import('./parts/PartDetails')), title: 'garage:parts_details_title' },
  productFilter: {
    screen: lazy(() => import('./parts/PartsFilterPage')),
    for: worksForGarage,
    title: { en: 'Product Filter', bn: 'Product Filter' },
    shown: 'animated',
    outside: true,
  },
  TechnicianList: {
    screen: lazy(() => import('./garage/TechnicianList')),
    for: mayManageGarage,
    title: 'menu:technicians',
    outside: true,
  },
  TechnicianDetails: {
    screen: lazy(() => import('./garage/TechnicianDetails')),
    for: mayManageGarage,
    title: { en: 'Technician Details', bn: 'টেকনিশিয়ান' },
  },
  Performance: {
    screen: lazy(() => import('./reports/Performance')),
    for: mayManageGarage,
    title: 'menu:performance',
    outside: true,
  },
  editGarageProile: {
    screen: lazy(() => import('./garage/GarageProfileEditor')),
    for: mayManageGarage,
    title: 'garageProfile:title',
  },
};
