import {useLayoutEffect} from 'react';

import {CommunityChatModel} from '@/core/storage/schemas/CommunityChatModel';
import {Conversation} from '@/features/networking/components/Conversation';
import {communityChatTable, useCommunityChatInfo} from '@/features/networking/useCommunityChatInfo';
import {sendFile} from '@/features/networking/useMessages';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selCommunityWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {showError} from '@/state/operations/showError';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {showCommunitySettings} from '../showCommunitySettings';

/** What the members of a community say to each other. */
export function CommunityConversation({id}: {id: number}) {
  const {setHeader, goBack} = useRootNavigation();
  const {sendChat, ...conversation} = useCommunityChatInfo(id);
  const {categoryname, enableuserposting, enableusercomment} = useAppSelector(selCommunityWithId(id)) ?? {};
  const isAdmin = useAppSelector(selIsAdmin);
  const isModerator = useAppSelector(state => !!selMenuUserAccess(state, {menu: 'community'})?.moderate_community);
  const mayWrite = isAdmin || !!enableuserposting || !!enableusercomment;

  useLayoutEffect(() => {
    setHeader(
      navBarWithProps({
        text: categoryname,
        right: NavButtonType.Settings,
        onPress: button => {
          if (button !== NavButtonType.Settings) return false;
          showCommunitySettings(id, goBack);
          return true;
        },
      }),
    );
  }, [categoryname, goBack, id, setHeader]);

  const sendText = (comments: string, parentid?: number): Promise<boolean> => {
    const isKept = sendChat(CommunityChatModel.generate({communitycategoryidfk: id, comments, parentid}));
    if (!isKept) showError();
    return Promise.resolve(isKept);
  };
  const sendMediaFiles = async (path: string, mime: string, comments = ''): Promise<void> => {
    if (!path) return;
    const isKept = await sendFile(communityChatTable, {path, mime, prefix: `${id}T`}, (mediatype, media) =>
      CommunityChatModel.generate({communitycategoryidfk: id, mediatype, comments, media}),
    );
    if (!isKept) showError();
  };

  return (
    <Conversation
      {...conversation}
      table={communityChatTable}
      sendText={sendText}
      sendMedia={sendMediaFiles}
      mayModerate={isAdmin || isModerator}
      notice={mayWrite ? undefined : null}
    />
  );
}
