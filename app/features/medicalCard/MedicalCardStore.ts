import { BaseStore } from '../../core/BaseStore';

export class MedicalCardStore extends BaseStore {}
