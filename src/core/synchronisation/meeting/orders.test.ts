/** @jest-environment node */
import { attempts } from './attempts';
import { testOrders } from './testOrders';
import { tips } from './tips';

testOrders(attempts);
testOrders(tips);
