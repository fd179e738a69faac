import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { getContentPageName } from '@/core/model/chapter/contentPages';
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
  const [hasFailed, setHasFailed] = useState(false);
  const { documentContent, model3dConfig } = contentPage;
  const url = documentContent?.file?.url;
  if (!url || !isWebPage(url)) return <UpdateNotice />;

  const title = getContentPageName(contentPage);
  return (
    <FilledPage title={title}>
      {hasFailed ? (
        <LoadFailure onRetry={() => setHasFailed(false)} />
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
            onError={async () => setHasFailed(true)}
            dom={{ scrollEnabled: false }}
          />
        </View>
      )}
    </FilledPage>
  );
};

const styles = StyleSheet.create({ model: { flex: 1 } });
