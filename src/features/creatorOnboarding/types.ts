/** The registration form as it is filled in. Option fields hold a `value` of their option list. */
export type CreatorForm = {
  name: string;
  email: string;
  /** Shown before the number; never sent. */
  phoneCode: string;
  phone: string;
  /** The handle alone in the form; the profile's URL on the wire. */
  instagramUrl: string;
  instagramFollowers: string;
  youtubeUrl: string;
  youtubeSubscribers: string;
  snapchatUrl: string;
  snapchatFollowers: string;
  age: string;
  gender: string;
  pincode: string;
  city: string;
  state: string;
  /** Names joined by ","; "Other" may carry an explanation: "Other:Travel". */
  contentType: string;
  bestContentLink: string;
  highestContentViewCount: string;
  contentPerWeek: string;
};

export type FormField = Exclude<keyof CreatorForm, 'phoneCode'>;

/** The body of a registration post. Empty fields are left out, so a draft simply has fewer. */
export type CreatorApplication = Partial<Record<FormField, string>>;

export type KycDetails = { name: string; panNumber: string; hasPanCard: boolean; address: string };

export type KycSlot = 'aadhaar_card_front' | 'aadhaar_card_back' | 'pan_card_front' | 'pan_card_back';

/** An uploaded identity document. */
export type KycDocumentLink = { type: KycSlot; url: string };

export type CreatorRecord = {
  id: string;
  /** "approved", "rejected", or anything else while undecided. */
  status: string;
  /** "pending" (also when absent), "review" or "approved". */
  kycStatus?: string;
  kycDetails?: Partial<KycDetails>;
};

export type SelectionField =
  'instagramFollowers' | 'age' | 'gender' | 'highestContentViewCount' | 'contentPerWeek';

/** The message under each flagged field. */
export type FieldErrors = Partial<Record<FormField, string>>;

export type Area = { district: string; state: string };

/** The programme's configuration. Any other key replaces the entry of that name in `creatorMetaDataDefaults`. */
export type CreatorConfig = {
  gigs_metadata?: Record<string, string>;
  /** "coins"; anything else means the wallet. */
  payment_mode?: string;
  [key: string]: unknown;
};
