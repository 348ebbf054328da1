import { BaseStore } from '../../core/BaseStore';

export class HigherStudyStore extends BaseStore {}
