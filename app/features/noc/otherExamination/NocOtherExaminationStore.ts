import { BaseStore } from '../../../core/BaseStore';

export class NocOtherExaminationStore extends BaseStore {}
