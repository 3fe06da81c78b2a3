import { usePalette } from '#/core/store';
import { TextButton, type TextButtonProps } from '#/ui';

/** The underlined purple action of the earnings screens. */
export function GigLinkButton(props: TextButtonProps) {
  const { brandPurpleText } = usePalette();
  return <TextButton variant="underline" titleVariant="textBold12" textColor={brandPurpleText} {...props} />;
}
