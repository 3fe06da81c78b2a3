// Records of the creators programme's services. Amounts are rupees; times are ISO strings unless noted.

/** Any other value is an ordinary content gig. */
export type GigType =
  'share_and_earn' | 'internal_store_gig' | 'store_review' | 'product_review' | (string & {});

export type GigQuestion = {
  question: string;
  /** "radio", or any other value for a free-text answer. */
  type: string;
  options: { id: string | number; label: string; value: string }[];
  label: string;
  important: boolean;
};

export type GigAnswer = { question: string; answer: string; important: boolean };

export type GigTags = {
  /** This or `productIds` makes the creator order products before making content. */
  collectionId?: string | number;
  productIds?: (string | number)[];
  productsUserCanOrder?: number;
  /** Where the share-and-earn link leads. */
  redirectUrl?: string;
  /** The least that a share-and-earn link pays. */
  minimumReward?: number;
  /** Line under the pay row of the card. */
  minimumEarn?: string;
  /** The string "true" for a share-and-earn gig built on a reel. */
  isReels?: string;
  /** Which publish links are required: "instagram", "youtube". */
  requiredPublishContent?: string[];
};

export type Gig = {
  id: string;
  name: string;
  gigType: GigType;
  short_description: string;
  /** HTML. */
  description: string;
  is_exclusive: boolean;
  /** 0 marks a coming-soon gig. */
  maxApplicants?: number;
  statistics: { workingOnIt: number };
  /** Pay per click, fixed pay (per content for a store gig), or a range. */
  rewards: { clickReward?: number; fixed?: number; min?: number; max?: number };
  tags: GigTags;
  dosAndDonts: {
    dos: string[];
    donts: string[];
    /** HTML. */
    deliverables: string;
    /** Video URLs. */
    howItWorks: string[];
    /** HTML. */
    howItWorksDescription: string;
  };
  /** Video URLs; for share and earn, the content to post. */
  referenceContent: string[];
  /** HTML. */
  referenceDescription: string;
  questions: GigQuestion[];
  agreementSigned: boolean;
};

export type ApplicationStatus =
  | 'pending'
  | 'approved'
  | 'rejected'
  | 'order_pending'
  | 'order_completed'
  | 'content_pending'
  | 'content_uploaded'
  | 'content_reupload'
  | 'content_approved'
  | 'content_rejected'
  | 'content_published'
  | 'product_return_pending'
  | 'product_return_completed'
  | 'link_pending'
  | 'link_generated'
  | 'completed';

export type GigContent = {
  type: 'image' | 'video' | 'instagram_published_link' | 'yt_published_link';
  url: string;
  /** The reviewer's verdict, shown beside the upload date. */
  status?: string;
};

/** One submission: an upload, or the links of published content. */
export type ContentLink = {
  /** Milliseconds since 1970. */
  uploadDate: number;
  content: GigContent[];
};

export type GigApplication = {
  id: string;
  /** The server may send a status that this version does not know. */
  status: ApplicationStatus | (string & {});
  contentLinks: ContentLink[];
  metainfo: {
    answers?: GigAnswer[];
    /** Overrides the gig's `productsUserCanOrder`. */
    productsToOrder?: number;
    generatedLink?: string;
    content_reupload_reason?: string;
    fixedReward?: number;
    totalClicks?: number;
  };
  /** When the application reached each status. */
  statusDataMapping: Partial<Record<ApplicationStatus, string | { timestamp: string }>>;
  payoutLink?: string;
};

/** An entry of the applications list. */
export type AppliedGig = GigApplication & { gig: Gig };

/** The details of an applied gig. */
export type GigRecord = { gig: Gig; application: GigApplication };

/** The applications list's `status` query. */
export type GigFilter = 'all' | 'pending' | 'in_progress' | 'completed';

export type ApplyBody = { metainfo: { answers: GigAnswer[] }; os: string };

/** The changes that a creator may make to an application. */
export type ApplicationPatch =
  | { status: 'content_uploaded'; contentLinks: ContentLink[] }
  | { status: 'content_published'; contentLinks: { content: GigContent[] }[] }
  | { status: 'link_generated'; metainfo: { generatedLink: string } }
  | { status: 'content_reupload'; metainfo: { content_reupload_reason: string } }
  | { status: 'completed'; metainfo: { fixedReward?: number; totalClicks?: number } };

export type LinkAnalytics = { clicks: number; earnings?: number; expiresAt: string };

export type GigFeedItem = {
  /** "comment" for a comment. */
  type: string;
  itemType: 'activity' | 'comment';
  /** "Creator" for the creator's own comments. */
  actor: string;
  isAdmin: boolean;
  description: string;
  /** Attachments: "video", "image", or any other type for a link. */
  content?: { type: string; url: string }[];
  timestamp: string;
  commentId?: string;
  creatorId?: string;
};

export type GigFeed = { feed: GigFeedItem[]; pagination: { page: number; total: number } };

/** The response to a posted comment; it has no `data` envelope. */
export type PostedComment = { id: string; created_at: string; creatorId: string };

/** A product picked for a gig's order. */
export type CreatorProduct = {
  product_id: number;
  product_variant_id: number;
  quantity: 1;
  selling_price: number;
  size: string | null;
};

export type CreatorNotificationRecord = {
  id: string;
  gigId: string;
  gigApplicationId: string;
  isRead: boolean;
  /** "comment" for comments on the gig. */
  type: string;
  updatedAt: string;
  /** `count` is above 1 for a group of notifications. */
  metaInfo: { title: string; description: string; count: number };
};

export type CreatorAnalyticsMetrics = {
  totalEarnings: number;
  redeemedEarnings: number;
  inProgressGigs: number;
  completedGigs: number;
  redeemableEarnings: number;
};

export type Payout = {
  /** URL of the payout page; empty while there is none. */
  payoutReference: string;
  payoutDate: string;
  earnings: number;
  taxAmount: number;
  /** Negative when the tax due exceeds the earnings. */
  payoutAmount: number;
  metainfo: { paymentInvoiceUrl?: string };
};

/** A past gig of the analytics list. */
export type GigAnalyticsItem = Payout & {
  id: string;
  gigDetails: { name: string };
  metrics: { clicks: number };
  creatorId: string;
  invoiceNumber: string;
};

export type PayoutLinkResult = Payout & { payoutLink: string };

export type GigFaqGroup = { title: string; points: { title: string /** HTML. */; description: string }[] };

export type GigTerms = { points: { title: string; description: string[] }[] };

export type CreatorsTabRoute =
  /** `id` names an application or a gig to open on arrival. */
  | { screen: 'Home'; params?: { id?: string } }
  | { screen: 'Gigs' | 'Notifications' | 'Analytics' | 'Profile' };

export type GigDetailsRoute = {
  gigId: string;
  isNewGig: boolean;
  gigApplicationId?: string;
  /** Opens the page at its comments. */
  scrollToBottom?: boolean;
};

/** A collection, or the gig's own products when it names none. */
export type GigPLPRoute = { maxOrderQuantity?: number } & (
  | { type: 'collection_id'; value: string; productIds?: undefined }
  | { productIds: string[]; type?: undefined; value?: undefined }
);
