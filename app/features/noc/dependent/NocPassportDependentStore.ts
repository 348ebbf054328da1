import { BaseStore } from '../../../core/BaseStore';

export class NocPassportDependentStore extends BaseStore {}
