/*
 * Shows a 3D model in a FilledPage, with labels and colours from the page's configuration. When
 * the viewer reports an error, the line is checked to tell a lost connection from a model that
 * can't be shown, and a failure message takes the viewer's place. Clearing the trouble mounts a
 * new viewer, which is how a retry loads the model again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { useLineReturn } from '@/common/page/useLineReturn';
import { getContentPageName } from '@/core/model/chapter/contentPages';
import { hasLine } from '@/core/store/request/line';
import { useTranslate } from '@/i18n/useTranslate';
import { isWebPage } from '@/platform/webFrame/isWebPage';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from '../contentPageProps';
import ModelViewer from '../model/ModelViewer';
import { getModelLabels } from '../model/modelLabels';
import { FilledPage } from './FilledPage';

/** Something to look at from all sides. */
export const ModelPage = ({ contentPage }: ContentPageProps) => {
  const t = useTranslate();
  // Both kinds show the same message component, but only 'line' is marked as offline and cleared
  // by itself when the line returns. 'model' waits for the learner to press retry.
  const [trouble, setTrouble] = useState<'line' | 'model'>();
  const retry = (): void => setTrouble(undefined);
  useLineReturn(trouble === 'line', retry);
  const { documentContent, model3dConfig } = contentPage;
  const url = documentContent?.file?.url;
  // Stands after the hooks, since React needs them called in the same order on every render. A
  // page without a file, or with an address that isWebPage turns down, gets the notice instead of
  // a viewer.
  if (!url || !isWebPage(url)) return <UpdateNotice />;

  const title = getContentPageName(contentPage);
  return (
    <FilledPage title={title}>
      {trouble ? (
        <LoadFailure isOffline={trouble === 'line'} onRetry={retry} />
      ) : (
        <View style={styles.model}>
          <ModelViewer
            url={url}
            title={title}
            turnLabels={[
              t('global-user:accessibility.button.modelTurnLeft'),
              t('global-user:accessibility.button.modelTurnRight'),
            ]}
            labels={getModelLabels(model3dConfig?.labels)}
            labelSize={model3dConfig?.labelsSize}
            labelColor={model3dConfig?.labelsPastilleColor}
            labelTextColor={model3dConfig?.labelsTextColor}
            lightColor={model3dConfig?.lightColor}
            backgroundColor={model3dConfig?.backgroundColor}
            onError={async () => setTrouble((await hasLine()) ? 'model' : 'line')}
            dom={{ scrollEnabled: false }}
          />
        </View>
      )}
    </FilledPage>
  );
};

/**
 * Gives the viewer the room that is left below the bar.
 */
const styles = StyleSheet.create({ model: { flex: 1 } });
