import {type Flag} from '@/core/records/contentRecords';
import {type DesignerTemplateRecord} from '@/core/records/designRecords';

/**
 * Social content, chats and connections as the back end sends them. Rows are kept whole. A value that is missing
 * can also arrive as null: test optional members for truth. Times are UTC texts "YYYY-MM-DD HH:mm:ss".
 */

/** What can be commented. */
export type CommentKind = 'community' | 'social' | 'liveqna' | 'gallery' | 'session';

/** A session itself can't be reported. */
export type ReportedKind = `${Exclude<CommentKind, 'session'>}_post` | `${CommentKind}_comment`;

export type ReportedContentRecord = {
  idreported: number;
  type: ReportedKind;
  /** The reported post or comment. */
  typeid: number;
};

/** A like. Its table decides which id and which liker column it has. */
export type LikeRecord = {
  socialfeedlikeid?: number;
  communitypostlikeid?: number;
  likeid?: number;
  commentlikesid?: number;
  likedbyid?: number;
  likedby?: number;
  /** "-" for a plain like, otherwise an emoji. */
  icon: string;
};

/** A comment or a reply. Its kind decides which id, text, media and author columns it has. */
export type CommentRecord = {
  communitypostcommentid?: number;
  socialfeedcommentid?: number;
  replyid?: number;
  commentid?: number;
  /** The top-level comment that a reply answers. */
  parentid?: number | null;
  comments?: string;
  reply?: string;
  comment?: string;
  media?: string;
  mediatype?: string;
  mediapath?: string;
  commentedby?: number;
  commentbyid?: number;
  /** Absent for an anonymous reply. */
  replyby?: number;
  nickname?: string;
  communitypostidfk?: number;
  communitycategoryidfk?: number;
  socialfeedid?: number;
  qaid?: number;
  galleryid?: number;
  sessionid?: number;
  createdon: string;
  updatedon?: string;
  commentlikes_by_communitypost_commentid?: LikeRecord[];
  commentlikes_by_socialfeed_commentid?: LikeRecord[];
  commentlikes_by_liveqa_replyid?: LikeRecord[];
  commentlikes_by_common_commentid?: LikeRecord[];
};

/** "group" is a chat, "ice" asks ice-breaker questions; any other kind holds posts of title and text. */
export type CommunityPostKind = 'group' | 'ice' | 'meetup' | 'job' | (string & {});

export type CommunityMemberStatus = 'requested' | 'accepted' | 'rejected' | 'removed' | 'left';

export type CommunityRecord = {
  communitycategoryid: number;
  categoryname: string;
  description?: string;
  categoryicon?: string;
  type: CommunityPostKind;
  postcount: number;
  /** For a "group" community the number of its chat messages. */
  commentcount: number;
  totalmember?: number;
  enableuserposting?: Flag;
  enableusercomment?: Flag;
  isprivate?: Flag;
  /** JSON text of a list of ice-breaker questions, each {text, color}. */
  questionaire?: string;
  updatedon: string;
  visibility?: string;
  ismember?: Flag;
  member_status?: {id: number; status: CommunityMemberStatus};
  /** Present while the user follows the community. */
  followid?: number;
  /** How many posts the user has written in it. */
  userpost_count?: number;
};

export type IceBreakerQuestionRecord = {
  text: string;
  /** Of the card with an answer to it. */
  color: string;
};

/** A row of the list of a community's members. */
export type CommunityMemberRecord = {
  id: number;
  useridfk: number;
  status: CommunityMemberStatus;
};

export type CommunityPostExtraRecord = {
  idextra?: number;
  category?: string;
  /** A meetup: "in-person" or "virtual". A job: "lead" or "ext". */
  etype?: string;
  /** The place of a meetup or job, or the question of an ice-breaker post. */
  text1?: string;
  /** A meetup's time, a job's "FT" or "PT", or the colour of an ice-breaker post. */
  text2?: string;
  exhibitoridfk?: number | null;
  sponsorid?: number | null;
  eventid?: number;
};

export type CommunityPostRecord = {
  communitypostid: number;
  communitycategoryidfk: number;
  postedby: number;
  title?: string;
  description?: string;
  linkurl?: string;
  image?: string;
  /** Below 100000 the post is pinned. */
  pinorder?: number;
  followid?: number;
  totallike?: number;
  totalcomment?: number;
  createdon: string;
  updatedon: string;
  editedon?: string;
  communitypostlike_by_communitypostidfk?: LikeRecord[];
  communitypostcomment_by_communitypostidfk?: CommentRecord[];
  communitypost_extra_by_communitypostidfk?: CommunityPostExtraRecord;
};

export type PollVoteRecord = {
  pollresultid?: number;
  appuserid: number;
  /** The text of the chosen option. */
  choice: string;
};

export type SocialPostRecord = {
  socialfeedid: number;
  /** Where it shows: in the feed, among the stories, or in both. */
  type: 'social' | 'pulse' | 'both';
  title?: string;
  description?: string;
  postedbyid: number;
  onbehalf?: 'none' | 'host' | 'exhibitor' | 'sponsor';
  idbehalf?: number | null;
  feeddate?: string;
  createdon: string;
  updatedon: string;
  /** Below 100000 the post is pinned. */
  pinorder?: number;
  /** "morvella" for a post made in the app; any other post opens its `linkurl`. */
  source?: string;
  linkurl?: string;
  /** A post whose first option has content is a poll. */
  option1?: string;
  option2?: string;
  option3?: string;
  option4?: string;
  validtill?: string;
  attachement1?: string | null;
  attachement2?: string | null;
  attachement3?: string | null;
  attachement4?: string | null;
  attachement5?: string | null;
  attachement6?: string | null;
  attachement7?: string | null;
  attachement8?: string | null;
  attachement9?: string | null;
  attachement10?: string | null;
  socialfeedlikes_by_socialfeedid?: LikeRecord[];
  socialfeedcomments_by_socialfeedid?: CommentRecord[];
  socialfeedpollresult_by_socialfeedidfk?: PollVoteRecord[];
};

/** A post of the feed or a story as its writer hands it over. */
export type NewSocialPost = {
  /** Set when the post is edited. */
  id?: number;
  description: string;
  type?: SocialPostRecord['type'];
  onbehalf?: SocialPostRecord['onbehalf'];
  idbehalf?: number | null;
  isPoll?: boolean;
  /** Pictures and videos, on the device or already on the server; for a poll its options. */
  others: {uri: string; mime?: string}[];
  validtill?: string;
};

/** A post that shows among the stories. */
export type PulsePostRecord = SocialPostRecord;

export type GalleryPostRecord = {
  id: number;
  /** The gallery's menu tab. */
  apptabid?: number;
  appuserid: number;
  imagepath: string;
  thumbpath?: string;
  caption?: string;
  createon: string;
  comments_by_galleryid?: CommentRecord[];
  gallerylikes_by_galleryid?: LikeRecord[];
  /** The place in the photo contest, given to the winners by the selector of the gallery. */
  rank?: number;
};

export type LiveQnaPostRecord = {
  qaid: number;
  sessionid: number;
  question: string;
  /** Absent for an anonymous question. */
  questionedby?: number;
  nickname?: string;
  isimportant?: Flag;
  ispublished?: Flag;
  totallikes?: number;
  totalcomments?: number;
  createdon: string;
  live_qa_likes_by_qaid?: LikeRecord[];
  live_qa_reply_by_qaid?: CommentRecord[];
};

type PollPlace = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;

/** A poll of a session. Its options and their pictures stand in ten places, some of them empty. */
export type PollRecord = {
  pollid: number;
  question: string;
  /** "radio" takes one choice, everything else several. */
  polltype: string;
  /** Everybody sees the votes, not the organisers alone. */
  showresult?: Flag;
  isarchived: boolean;
  createdon?: string;
  info?: {
    /** How many people have voted. */
    count?: number;
    /** The texts of the options that the user has chosen. */
    answer?: string;
    /** Of each option. Its column holds the option's text elsewhere, so a count that comes as a text stays one. */
  } & {[Option in `option${PollPlace}`]?: number | string};
} & {[Column in `option${PollPlace}` | `image${PollPlace}`]?: string | null};

export type HashtagRecord = {
  interestid: number;
  /** Begins with "#". */
  interest: string;
};

/** A template of the cards that a user of one category can share. */
export type SocialBoostRecord = DesignerTemplateRecord & {description?: string; thumbnail?: string};

export type ConnectionStatus = 'requested' | 'accepted' | 'denied';

export type ChatMessageRecord = {
  /** A copy that is not sent yet has a local id, far above those of the back end. */
  chatid: number;
  localchatid?: number;
  eventid: number;
  chatthreadid: number;
  chattype: 'text' | 'image' | 'video' | 'file';
  senderid: number;
  receiverid: number;
  /** The text, or the server path of the file. */
  message: string;
  mediacaption?: string;
  sendon: string;
  updatedon?: string;
  isread?: Flag;
  parentid?: number;
  deletedby?: number;
};

/** A one-to-one thread, which also carries the connection of its two users. */
export type ChatThreadRecord = {
  chatthreadid: number;
  eventid: number;
  senderid: number;
  receiverid: number;
  newrequesterid: number;
  newrequesterstatus: ConnectionStatus;
  unreadcount?: number;
  updateon: string;
  senderclearts?: string;
  receiverclearts?: string;
  blockstatus?: 'yes' | 'no';
  blockby?: number | null;
  blockby2?: number | null;
  /** The latest message first. */
  chat_by_chatthreadid?: ChatMessageRecord[];
};

/** A message of a chat-style community. */
export type CommunityChatMessageRecord = {
  communitypostcommentid: number;
  eventid: number;
  communitycategoryidfk: number;
  mediatype?: string;
  commentedby: number;
  comments?: string;
  media?: string;
  unixtimestamp?: number;
  createdon: string;
  updatedon?: string;
  parentid?: number;
  deletedby?: number;
};
