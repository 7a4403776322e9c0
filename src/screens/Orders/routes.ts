import { Platform } from 'react-native';
import type { Routes } from '#/components/page/route';
import type { OrdersParams } from '#/navigation/params/orders';

export const ordersRoutes: Routes<OrdersParams> = {
  MyOrders_Screen: { title: 'orders:title', back: false },
  OrderStatus: {},
  Feedback: { header: Platform.OS === 'ios', shown: 'prompt' },
};
