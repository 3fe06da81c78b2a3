import { View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { useCountDown } from '#/core/hooks/useCountDown';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { LoadFailed, Shimmer, SvgIcon, Text } from '#/ui';
import { useMemberCode } from '../useMemberCode';
import { frameSize, QueltoXMembershipStyles } from './QueltoXMembershipStyles';

const codeSize = 150;

function Countdown({ until }: { until: number }) {
  const styles = QueltoXMembershipStyles(usePalette());
  const { minutes, seconds } = useCountDown(until);
  return <Text variant="textBold16" style={styles.countdown}>{`${minutes}:${seconds}`}</Text>;
}

/** The member card: a short-lived code to show at the till. */
export function QueltoXMembership() {
  const styles = QueltoXMembershipStyles(usePalette());
  const name = useAppSelector((state) => state.profileUpdate.customerData?.first_name);
  const { code, renewsAt, hasFailed, fetchBarcode } = useMemberCode();

  if (hasFailed) return <LoadFailed message="We could not load your member code." onRetry={fetchBarcode} />;
  if (!code) {
    return (
      <View style={[styles.card, styles.placeholder]}>
        <Shimmer width={s(90)} height={vs(18)} />
        <Shimmer width={s(130)} height={vs(14)} />
        <Shimmer width={codeSize} height={codeSize} />
      </View>
    );
  }
  return (
    <View style={styles.card}>
      <Text variant="textBold18" style={styles.name}>
        {name}
      </Text>
      <Text variant="textLight14">QUELTOX Member</Text>
      <View accessible role="img" aria-label={`Member code ${code}`} style={styles.code}>
        <View style={styles.frame}>
          <SvgIcon name={svgIconsName.SquareOutlineQRSvg} width={frameSize} height={frameSize} />
        </View>
        <QRCode value={code} size={codeSize} quietZone={12} />
      </View>
      {!!renewsAt && <Countdown until={renewsAt} />}
    </View>
  );
}
