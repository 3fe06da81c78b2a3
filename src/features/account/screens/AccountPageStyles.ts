import { paletteStyles, s, vs } from '#/core/theme';

/** Shared by the settings, the profile details and the policy pages. */
export const AccountPageStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { padding: s(16), paddingBottom: vs(36) },
  centred: { textAlign: 'center' },
  settingsRow: { textTransform: 'capitalize' },

  form: { gap: vs(14), padding: s(16) },
  formTitle: { alignSelf: 'center', marginTop: vs(6) },
  updateButton: { height: vs(54), margin: s(16), marginTop: vs(8) },

  heading: { marginTop: vs(30), marginBottom: vs(12) },
  sectionTitle: { marginTop: vs(18), marginBottom: vs(4) },
  link: { color: palette.blue, textDecorationLine: 'underline' },
  divider: { height: 1, marginTop: vs(16), backgroundColor: palette.borderColor },
  membersHeading: { marginVertical: vs(16), textAlign: 'center' },
}));
