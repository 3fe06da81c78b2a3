import { randomUUID } from 'node:crypto';
import { day } from '#/core/utils/timeUnits';
import type { CreatorApplication, KycDetails, KycDocumentLink } from '#/features/creatorOnboarding/types';
import type { Clock } from './clock';
import type { Customer } from './customers';
import { Refusal } from './refusal';
import type { Saved } from './storage';

export type Creator = {
  id: string;
  customerId: number;
  application: CreatorApplication;
  status: 'pending' | 'approved' | 'rejected';
  appliedAt: number;
  decidedAt?: number;
  kycStatus: 'pending' | 'review' | 'approved';
  kycDetails?: KycDetails;
  documents: KycDocumentLink[];
};

type Verdict = 'approved' | 'rejected';

type Needs = {
  clock: Clock;
  saved: Saved;
  customers: { byId(id: number): Customer | undefined; byPhone(phone: string): Customer | undefined };
  send: (to: string, text: string) => void;
};

const requiredFields = [
  'name',
  'email',
  'phone',
  'instagramUrl',
  'instagramFollowers',
  'age',
  'gender',
  'pincode',
  'contentType',
  'bestContentLink',
  'highestContentViewCount',
  'contentPerWeek',
] as const;

const reapplyAfter = 60 * day;

const demoCreator = ({ id, name, email, phone }: Customer, now: number): Creator => ({
  id: randomUUID(),
  customerId: id,
  application: {
    name,
    email,
    phone,
    instagramUrl: 'https://www.instagram.com/ishaan.wears',
    instagramFollowers: '20-50k',
    age: '21-26',
    gender: 'male',
    pincode: '560038',
    city: 'Bengaluru',
    state: 'Karnataka',
    contentType: 'Fashion,Styling',
    bestContentLink: 'https://www.instagram.com/reel/linen-week',
    highestContentViewCount: '100-500k',
    contentPerWeek: '3',
  },
  status: 'approved',
  appliedAt: now - 92 * day,
  decidedAt: now - 90 * day,
  kycStatus: 'approved',
  kycDetails: {
    name,
    hasPanCard: true,
    panNumber: 'ABCPB1234K',
    address: '8, Rain Tree Lane, Bengaluru 560038',
  },
  documents: [],
});

/** The members of the creators programme, and those who have applied to join it. */
export function createCreators({ clock, saved, customers, send }: Needs) {
  const records = saved('creators', {
    isSeeded: false,
    byCustomer: {} as Record<number, Creator>,
    drafts: {} as Record<number, CreatorApplication>,
  });
  const demo = records.isSeeded ? undefined : customers.byPhone('9000000004');
  if (demo) records.byCustomer[demo.id] = demoCreator(demo, clock.now());
  records.isSeeded = true;

  const all = () => Object.values(records.byCustomer).filter(({ customerId }) => customers.byId(customerId));

  /** Undefined for a draft, and for a rejection old enough to apply again. */
  function of({ id }: Pick<Customer, 'id'>): Creator | undefined {
    const creator = records.byCustomer[id];
    const mayReapply =
      creator?.status === 'rejected' && clock.now() >= (creator.decidedAt ?? 0) + reapplyAfter;
    return mayReapply ? undefined : creator;
  }

  function tell({ customerId }: Creator, text: string) {
    const customer = customers.byId(customerId);
    if (customer) send(customer.phone, text);
  }

  return {
    all,
    of,
    byId: (id: string) => all().find((creator) => creator.id === id),
    draftOf: ({ id }: Customer): CreatorApplication | undefined => records.drafts[id],

    /**
     * Returns the registration, or undefined while there is only a draft. An incomplete application is a draft too.
     * A draft never alters a submitted application; a complete one replaces it until it is decided.
     */
    register(customer: Customer, application: CreatorApplication, isDraft = false): Creator | undefined {
      const known = of(customer);
      const isComplete = !isDraft && requiredFields.every((field) => application[field]);
      if (known) {
        if (isComplete && known.status === 'pending') known.application = application;
        return known;
      }
      if (!isComplete) {
        records.drafts[customer.id] = application;
        return undefined;
      }
      delete records.drafts[customer.id];
      records.byCustomer[customer.id] = {
        id: randomUUID(),
        customerId: customer.id,
        application,
        status: 'pending',
        appliedAt: clock.now(),
        kycStatus: 'pending',
        documents: [],
      };
      return records.byCustomer[customer.id];
    },

    /** Erases a deleted account's registration. */
    forget({ id }: Customer) {
      delete records.byCustomer[id];
      delete records.drafts[id];
    },

    decide(creator: Creator, verdict: Verdict) {
      if (creator.status !== 'pending') throw new Refusal('This registration is already decided.', 409);
      creator.status = verdict;
      creator.decidedAt = clock.now();
      tell(
        creator,
        verdict === 'approved'
          ? 'Welcome to Quelto Squad! Open "Creators programme" in your profile to pick your first gig.'
          : 'We could not accept your Quelto Squad application this time. You can apply again in 60 days.',
      );
    },

    /** A repeated request for details under review changes nothing. */
    submitKyc(creator: Creator, details: KycDetails, documents: KycDocumentLink[]) {
      if (creator.kycStatus === 'approved') throw new Refusal('Your KYC is already approved.', 409);
      if (creator.kycStatus === 'review') return;
      const needed = ['aadhaar_card_front', 'aadhaar_card_back'];
      if (details.hasPanCard) needed.push('pan_card_front', 'pan_card_back');
      if (!needed.every((slot) => documents.some(({ type }) => type === slot))) {
        throw new Refusal('Please add the front and back of each card.');
      }
      if (details.hasPanCard && !/^[A-Z]{5}\d{4}[A-Z]$/i.test(details.panNumber)) {
        throw new Refusal('Please enter a valid PAN number, such as ABCDE1234F.');
      }
      creator.kycDetails = {
        ...details,
        panNumber: details.hasPanCard ? details.panNumber.toUpperCase() : '',
      };
      creator.documents = documents;
      creator.kycStatus = 'review';
    },

    /** A rejection opens the form again, with the details as they were sent. */
    decideKyc(creator: Creator, verdict: Verdict) {
      if (creator.kycStatus !== 'review') throw new Refusal('No documents are waiting for review.', 409);
      creator.kycStatus = verdict === 'approved' ? 'approved' : 'pending';
      tell(
        creator,
        verdict === 'approved'
          ? 'Your KYC is approved. You can now redeem your Quelto Squad earnings.'
          : 'We could not verify your KYC documents. Please send clear photos again from your creator profile.',
      );
    },
  };
}
