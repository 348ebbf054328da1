import { BaseStore } from '../../../core/BaseStore';

interface ChatMessage {
  id: number;
  title: string;
}

const samples = [
  'Good morning! Did my reimbursement claim reach you?',
  'Yes, it came in yesterday.',
  'Is anything missing?',
  'The second bill has no date on it.',
  'I will send a clearer copy today.',
  'Thank you. As soon as it is here I pass the claim on, and you will find its new status in the action history.',
];

/** The conversation, which lives on this phone until the app ends. */
export class ConnectStore extends BaseStore {
  chat: ChatMessage[] = samples.map((title, index) => ({ id: index + 1, title }));

  sendMessage(title: string): void {
    this.chat = [...this.chat, { id: this.chat.length + 1, title }];
  }
}
