import { untyped } from './endpoint';

export const washes = {
  GET_CAR_WASH_GARAGE_PRICE: untyped('/api/CarWash/GetCarWashPrice'),
  GET_CAR_WASH_SLOTS: untyped('/api/CarWash/getSlots'),
  SAVE_CAR_WASH_SLOTS: untyped('/api/CarWash/saveSlots'),
  GET_GARAGE_INFO_WASH: untyped('/api/CarWash/GetGarageInfoForWash'),
  SAVE_GARAGE_INFO_WASH: untyped('/api/CarWash/SaveGarageInfoForWash'),
};
