import { followClock } from '#/core/utils/clock';
import { second } from '#/core/utils/timeUnits';
import { showAlert } from '#/platform/showAlert';
import { checkoutTexts } from './checkoutTexts';
import { forgetPayment, keepPayment } from './lostPayment';

/**
 * "failed" leaves other ways to pay; "closed" means that this payment can never succeed. "undecided" covers every response
 * without a verdict and every request that got no response.
 */
export type PaymentStatus = 'paid' | 'failed' | 'closed' | 'undecided';

/** What differs between ways of paying, and between a bag and any other purchase. */
export type AttemptPlan = {
  /**
   * True where a gateway or provider takes the money and the confirmation only reports it. False where the
   * confirmation itself charges (cash on delivery, wallet, coins, pay later): those requests never overlap.
   */
  isPolled: boolean;
  /** A page that the shopper passes before the hand-over. */
  providerPage?: string | null;
  /** Resolves when the payment was accepted, or may have been; rejects when it was refused. */
  handOver?: () => Promise<unknown>;
  /** Sends one confirmation request. Never rejects. */
  confirm: () => Promise<PaymentStatus>;
  /** Milliseconds until the next confirmation request. */
  pollDelay: () => number;
  /** Opens the screen that renders `PaymentWaiting`. */
  openPendingPage: () => void;
  /** A request that was still in flight at an "unconfirmed" verdict came back paid. */
  onLatePaid: () => void;
  /** What to do before paying again, in case the app is ended before the verdict. */
  unconfirmedAdvice: string;
};

export type Verdict =
  | { kind: 'paid' }
  /** The hand-over was rejected. */
  | { kind: 'refused'; error: unknown }
  /** The services said so. */
  | { kind: 'failed' | 'closed' }
  /** Time ran out or the shopper left while money may have been taken. */
  | { kind: 'unconfirmed' }
  /** Nothing could be charged: the shopper left first, or an earlier payment is still being confirmed. */
  | { kind: 'abandoned' };

type Stage = 'providerPage' | 'handOver' | 'confirming' | 'over';

const confirmationSeconds = 120;

/** One try to pay: provider page, hand-over, confirmation, and exactly one verdict. */
export class PaymentAttempt {
  /** The attempt that has no verdict yet, for the pending page. */
  static running: PaymentAttempt | undefined;

  /** Opens the pending page and resolves, never rejects, with the verdict. */
  static run(plan: AttemptPlan) {
    return new Promise<Verdict>((resolve) => {
      // A link can open another purchase above the pending page. The accepted payment must still get its verdict.
      if (PaymentAttempt.running?.stage === 'confirming') {
        showAlert(checkoutTexts.stillConfirming, checkoutTexts.stillConfirmingAdvice);
        return resolve({ kind: 'abandoned' });
      }
      PaymentAttempt.running?.end({ kind: 'abandoned' });
      PaymentAttempt.running = new PaymentAttempt(plan, resolve);
      PaymentAttempt.running.start();
    });
  }

  /** What the pending page shows. Replaced, never mutated. */
  view: { seconds: number; providerPage?: string | null };

  private stage: Stage = 'providerPage';
  private isUnconfirmed = false;
  private hasLeft = false;
  private failures = 0;
  private asking?: Promise<void>;
  /** When the time to confirm is up. */
  private deadline = Number.POSITIVE_INFINITY;
  private stopPolling?: () => void;
  private stopCountdown?: () => void;
  private readonly listeners = new Set<() => void>();
  private readonly plan: AttemptPlan;
  private readonly resolve: (verdict: Verdict) => void;

  private constructor(plan: AttemptPlan, resolve: (verdict: Verdict) => void) {
    this.plan = plan;
    this.resolve = resolve;
    this.view = { seconds: confirmationSeconds, providerPage: plan.providerPage };
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  closeProviderPage = () => {
    if (this.stage === 'providerPage') this.handOver();
  };

  /** The pending page has closed. */
  leave = () => {
    const { isPolled } = this.plan;
    // The gateway's sheet may still be open, so the attempt waits for its result.
    if (isPolled && this.stage === 'handOver') this.hasLeft = true;
    else this.end({ kind: isPolled || this.stage === 'confirming' ? 'unconfirmed' : 'abandoned' });
  };

  private start() {
    keepPayment(this.plan.unconfirmedAdvice);
    this.plan.openPendingPage();
    if (!this.plan.providerPage) this.handOver();
    else if (this.plan.isPolled) this.poll();
  }

  private async handOver() {
    this.stage = 'handOver';
    this.show({ seconds: confirmationSeconds });
    try {
      await this.plan.handOver?.();
    } catch (error) {
      // A gateway also refuses an order that is paid or closed already.
      const status = this.plan.isPolled && (await this.plan.confirm());
      return this.end(
        status === 'paid' || status === 'closed' ? { kind: status } : { kind: 'refused', error },
      );
    }
    if (this.stage === 'handOver') this.startConfirming();
  }

  private startConfirming() {
    this.stage = 'confirming';
    if (this.hasLeft) this.plan.openPendingPage();
    this.deadline = Date.now() + confirmationSeconds * second;
    this.stopCountdown = followClock(() => {
      const left = Math.max(this.deadline - Date.now(), 0);
      this.show({ seconds: Math.ceil(left / second) });
      if (left) return left % second || second;
      this.onTimeUp();
    });
    this.poll();
  }

  /** Called once, also when the time ran out while another app was in front. */
  private async onTimeUp() {
    this.stopPolling?.();
    // A confirmation that charges is not sent any more; the one under way still counts.
    await (this.plan.isPolled ? this.ask() : this.asking);
    this.end({ kind: 'unconfirmed' });
  }

  private poll() {
    this.stopPolling?.();
    this.stopPolling = followClock(() => {
      if (Date.now() >= this.deadline) return;
      if (this.plan.isPolled || !this.asking) this.asking = this.ask();
      return this.plan.pollDelay();
    });
  }

  private async ask() {
    // Before the acceptance, "failed" can only be about an earlier attempt for the same order.
    const failureCounts = this.stage === 'confirming';
    const status = await this.plan.confirm();
    this.asking = undefined;
    if (status === 'paid') return this.onPaid();
    if (status === 'closed') return this.end({ kind: 'closed' });
    if (status !== 'failed' || !failureCounts || this.stage === 'over') return;
    this.failures += 1;
    if (this.plan.isPolled || this.failures > 1) this.end({ kind: 'failed' });
    else this.poll();
  }

  private onPaid() {
    if (!this.isUnconfirmed) return this.end({ kind: 'paid' });
    this.isUnconfirmed = false;
    this.plan.onLatePaid();
  }

  private end(verdict: Verdict) {
    if (this.stage === 'over') return;
    this.stage = 'over';
    this.isUnconfirmed = verdict.kind === 'unconfirmed';
    this.stopPolling?.();
    this.stopCountdown?.();
    PaymentAttempt.running = undefined;
    forgetPayment();
    this.show({ seconds: this.view.seconds });
    this.resolve(verdict);
  }

  private show(view: PaymentAttempt['view']) {
    this.view = view;
    for (const listener of this.listeners) listener();
  }
}
