import { BaseStore } from '../../core/BaseStore';

export class SurveyStore extends BaseStore {}
