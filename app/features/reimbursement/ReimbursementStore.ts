import { BaseStore } from '../../core/BaseStore';

export class ReimbursementStore extends BaseStore {}
