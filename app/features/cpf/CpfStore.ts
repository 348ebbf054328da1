import { BaseStore } from '../../core/BaseStore';

export class CpfStore extends BaseStore {}
