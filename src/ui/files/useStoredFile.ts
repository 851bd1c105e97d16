import {useCallback, useEffect, useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';

type FileStatus = 'missing' | 'loading' | 'stored';

/** Whether a document of the server lies on the device, and the way to load and open it. */
export function useStoredFile(path: string) {
  // The row may get another document while this one is looked up or loaded.
  const [known, setKnown] = useState<{path: string; status: FileStatus}>({path, status: 'missing'});
  const shown = useRef<string>(undefined);
  const isInFront = useRef(true);
  isInFront.current = useScreenFocus();

  useEffect(() => {
    shown.current = path;
    void NetworkAPI.isFileDownloaded(path).then(isStored => {
      if (shown.current !== path) return;
      setKnown(held =>
        held.path === path && held.status === 'loading' ? held : {path, status: isStored ? 'stored' : 'missing'},
      );
    });
    return () => {
      shown.current = undefined;
    };
  }, [path]);

  /** Gives false when the document can't be had. */
  const open = useCallback(async () => {
    setKnown(held => (held.path === path && held.status === 'stored' ? held : {path, status: 'loading'}));
    const file = await NetworkAPI.downloadFile(path);
    if (shown.current !== path) return true;
    setKnown({path, status: file ? 'stored' : 'missing'});
    // Nothing opens over a screen that the user has moved on to.
    if (file && isInFront.current) await NavigationUtil.openFile(file.uri, Common.getCleanfileName(path));
    return Boolean(file);
  }, [path]);

  return {status: known.path === path ? known.status : 'missing', open};
}
