/*
 * Joins the community chat to the general Conversation component. useCommunityChatInfo supplies
 * the chat's state and sendChat, and the two senders here turn text or a file into a
 * CommunityChatModel that carries the community's id. Roles and the community's own settings
 * decide what the user is offered.
 */
import {CommunityChatModel} from '@/core/storage/schemas/CommunityChatModel';
import {Conversation} from '@/features/networking/components/Conversation';
import {communityChatTable, useCommunityChatInfo} from '@/features/networking/useCommunityChatInfo';
import {sendFile} from '@/features/networking/useMessages';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selCommunityWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {showCommunitySettings} from '../showCommunitySettings';

/** What the members of a community say to each other. */
export function CommunityConversation({id}: {id: number}) {
  const {goBack} = useRootNavigation();
  // sendChat is taken out because the senders below need it; whatever else the hook returns is
  // spread into Conversation first, so the props written after the spread win over equal names.
  const {sendChat, ...conversation} = useCommunityChatInfo(id);
  // The empty object covers a community that is not in the store: the name is then undefined and
  // both flags count as off.
  const {categoryname, enableuserposting, enableusercomment} = useAppSelector(selCommunityWithId(id)) ?? {};
  const isAdmin = useAppSelector(selIsAdmin);
  const isModerator = useAppSelector(state => !!selMenuUserAccess(state, {menu: 'community'})?.moderate_community);
  // One of the two flags is enough, so a community with posting off and comments on still counts
  // as writable. With both off, administrators remain, and being a moderator does not help. The
  // result reaches Conversation as notice: undefined when writing is allowed, null when it is not.
  const mayWrite = isAdmin || !!enableuserposting || !!enableusercomment;

  useHeader({
    text: categoryname,
    right: NavButtonType.Settings,
    actions: {[NavButtonType.Settings]: () => showCommunitySettings(id, goBack)},
  });

  const sendText = async (comments: string, parentid?: number) =>
    sendChat(CommunityChatModel.generate({communitycategoryidfk: id, comments, parentid}));
  // The model is built inside the callback because the media type and the media value come from
  // sendFile, not from the caller.
  const sendMedia = (path: string, mime: string, comments?: string) =>
    sendFile(communityChatTable, path, mime, (mediatype, media) =>
      CommunityChatModel.generate({communitycategoryidfk: id, mediatype, comments, media}),
    );

  return (
    <Conversation
      {...conversation}
      table={communityChatTable}
      partner={id}
      sendText={sendText}
      sendMedia={sendMedia}
      mayModerate={isAdmin || isModerator}
      notice={mayWrite ? undefined : null}
    />
  );
}
