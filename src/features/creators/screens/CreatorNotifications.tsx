import { ActivityIndicator, FlatList, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { logFailure } from '#/net';
import { ErrorScreen, errorScreenTypes, LoadFailed, SvgIcon, Text } from '#/ui';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { NotificationCard } from '../components/NotificationCard';
import { NotificationApi } from '../notificationApi';
import { openGigDetails } from '../openGig';
import type { CreatorNotificationRecord } from '../types';
import { useCreatorNotifications } from '../useCreatorNotifications';
import { useViewEvent } from '../useViewEvent';
import { CreatorNotificationsStyles } from './CreatorNotificationsStyles';

function NoNotifications() {
  const styles = CreatorNotificationsStyles(usePalette());
  return (
    <View style={styles.empty}>
      <SvgIcon name={svgIconsName.NoNotificationsSvg} width={vs(240)} height={vs(240)} />
      <Text variant="textBold18" uppercase style={styles.centred}>
        No Notifications Yet
      </Text>
      <Text variant="textLight12" style={styles.centred}>
        We’ll keep you posted when there’s something important
      </Text>
    </View>
  );
}

export function CreatorNotifications() {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = CreatorNotificationsStyles(palette);
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const { notifications, isLoading, hasFailed, fetchNotifications } = useCreatorNotifications();
  useViewEvent(eventName.cp_view_notifications);

  function open({ id, gigId, gigApplicationId, isRead }: CreatorNotificationRecord) {
    openGigDetails(dispatch, { gigId, isNewGig: false, gigApplicationId, scrollToBottom: true });
    if (!isRead)
      NotificationApi.markNotificationRead({ notificationId: id, jwtToken }).catch((error) =>
        logFailure('mark notification read', error),
      );
    addFirebaseEvent(eventName.cp_notification_tap);
  }

  const retry = () => fetchNotifications();
  function renderBlank() {
    if (hasFailed) return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={retry} />;
    if (isLoading) return <ActivityIndicator color={palette.primaryText} style={styles.spinner} />;
    return <NoNotifications />;
  }

  return (
    <CreatorsHeader title="Notifications">
      {notifications.length ? (
        <FlatList
          data={notifications}
          renderItem={({ item }) => (
            <NotificationCard
              {...item.metaInfo}
              date={item.updatedAt}
              type={item.type}
              isRead={item.isRead}
              onPress={() => open(item)}
            />
          )}
          onEndReached={() => hasFailed || fetchNotifications()}
          onEndReachedThreshold={0.5}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
          ListFooterComponent={
            hasFailed ? (
              <LoadFailed message="We could not load your notifications." onRetry={retry} />
            ) : undefined
          }
        />
      ) : (
        renderBlank()
      )}
    </CreatorsHeader>
  );
}
