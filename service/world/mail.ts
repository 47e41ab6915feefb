import { area, type World } from './world';

export interface Mail {
  readonly to: string;
  readonly subject: string;
  readonly text: string;
  /** A four-character code or a link for the reader. */
  readonly code?: string;
  readonly link?: string;
  readonly sentAt: string;
}

/** The mails that the service would have sent. They are listed at `/_control/mail`. */
class Mailbox {
  readonly mails: Mail[] = [];

  constructor(private readonly world: World) {}

  send(mail: Omit<Mail, 'sentAt'>): void {
    this.mails.unshift({ ...mail, sentAt: this.world.clock.date().toISOString() });
  }
}

export const mailbox = area((world) => new Mailbox(world));
