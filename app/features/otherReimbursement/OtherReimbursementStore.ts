import { BaseStore } from '../../core/BaseStore';

export class OtherReimbursementStore extends BaseStore {}
