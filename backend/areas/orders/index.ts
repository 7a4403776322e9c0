/*
 * Joins the order handlers; for equal keys the later spread wins.
 */
import { placing } from './placing';
import { reading } from './reading';
import { working } from './working';

export const orders = { ...placing, ...reading, ...working };
