import { BaseStore } from '../../core/BaseStore';

export class MedicalAllowanceStore extends BaseStore {}
