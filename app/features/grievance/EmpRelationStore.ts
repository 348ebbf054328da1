import { BaseStore } from '../../core/BaseStore';

export class EmpRelationStore extends BaseStore {}
