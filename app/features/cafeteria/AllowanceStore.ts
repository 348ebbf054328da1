import { BaseStore } from '../../core/BaseStore';

export class AllowanceStore extends BaseStore {}
