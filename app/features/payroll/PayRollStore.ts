import { BaseStore } from '../../core/BaseStore';

export class PayRollStore extends BaseStore {}
