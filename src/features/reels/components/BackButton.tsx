/*
 * Shows a back arrow in the colour its host passes in, with size and stroke fixed for the module,
 * and returns through the app-wide goBack.
 */
import { goBack } from '#/core/navigation';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton } from '#/ui';

const icon = { name: svgIconsName.BorderChevronLeftSvg, height: vs(24), width: s(24), strokeWidth: s(0.5) };

/** The arrow sits low in its icon box. */
const lift = { top: -vs(3) };

export const BackButton = ({ color }: { color: string }) => (
  <IconButton
    accessibilityLabel="Go back"
    svgIconProps={{ ...icon, primaryColor: color }}
    containerStyle={lift}
    onPress={goBack}
  />
);
