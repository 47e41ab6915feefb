import { area, type World } from './world';

export interface Mail {
  readonly to: string;
  readonly subject: string;
  readonly text: string;
  /** What the reader is meant to use: a four-character code or a link. */
  readonly code?: string;
  readonly link?: string;
  readonly sentAt: string;
}

/** Everything the service would have sent by e-mail. It is read under `/_control/mail`. */
class Mailbox {
  readonly mails: Mail[] = [];

  constructor(private readonly world: World) {}

  send(mail: Omit<Mail, 'sentAt'>): void {
    this.mails.unshift({ ...mail, sentAt: this.world.clock.date().toISOString() });
  }
}

export const mailbox = area((world) => new Mailbox(world));
