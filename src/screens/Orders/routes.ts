/*
 * Describes the pages about orders for the navigation, each open to those whom hasAccount lets
 * through. Their screens are imported inside functions given to lazy, so this table doesn't load
 * them itself.
 */
import { Platform } from 'react-native';
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { aFlag, anId, aPair, takes } from '#/navigation/outside';
import type { OrdersParams } from '#/navigation/params/orders';
import { hasAccount } from '#/records/roles';

/**
 * Feedback has its header on iOS alone. The names repeated after the readers in takes must match
 * their keys.
 */
export const ordersRoutes: Routes<OrdersParams> = {
  MyOrders_Screen: {
    for: hasAccount,
    screen: lazy(() => import('./list/MyOrders'), { active: 'orders' }),
    title: 'orders:title',
    back: false,
    outside: true,
  },
  OrderStatus: {
    for: hasAccount,
    screen: lazy(() => import('./order/OrderStatus')),
    title: 'orders:status_title',
    params: { IsQuotationChild: false },
    visit: 'reqId',
    outside: takes({ reqId: anId, IsQuotationChild: aFlag }, 'reqId'),
  },
  Feedback: {
    for: hasAccount,
    screen: lazy(() => import('./Feedback')),
    header: Platform.OS === 'ios',
    logo: true,
    shown: 'prompt',
    outside: takes({ id: anId, name: aPair }, 'id', 'name'),
  },
};
