import type { TextPair } from '#/i18n/texts';
import type { AnyParams } from './any';

/** How something ended, and where its button leads. */
export interface OrderSuccessParams {
  message?: string;
  title?: string;
  btnText?: string;
  /** In place of the way home. */
  handleSubmit?: () => void;
  animationType?: 'success' | 'error' | 'review';
  /** It ended badly. */
  error?: boolean;
  serviceId?: number;
  /** The service can be shared with others. */
  shareOption?: boolean;
  service?: TextPair;
}

export interface ServicesParams {
  ServiceListByParent_Screen: AnyParams;
  ServiceDetails_Screen: AnyParams;
  Order_A_Service_Screen_Old: AnyParams;
  OrderSuccess_Screen: OrderSuccessParams | undefined;
  MultipleGarageSelection: AnyParams;
  serviceIntro: AnyParams;
}
