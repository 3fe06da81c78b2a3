import { useMemo, useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { screenWidth, stringConstants, svgIconsName } from '#/core/vocabulary';
import { fetchSizeChart } from '#/features/product/pdpSlice';
import {
  footLength,
  type getChartRows,
  getColumns,
  getHowToMeasureImage,
  getWidth,
} from '#/features/product/sizeChart';
import { CustomImageZoom, IconButton, Image, LoadFailed, Text, Touchable } from '#/ui';
import { ModalWindow } from '#/ui/atoms/ModalWindow/ModalWindow';
import { SizeModalStyles } from './SizeModalStyles';

type Rows = ReturnType<typeof getChartRows>;
type Side = 'front' | 'back';

/** Measurements by size, and the how-to-measure images. */
export function SizeChart({ productType, rows }: { productType?: string; rows: Rows }) {
  const styles = SizeModalStyles(usePalette());
  const [tab, setTab] = useState<'chart' | 'measure'>('chart');
  const titles = { chart: stringConstants.sizeChart, measure: stringConstants.howToMeasure };
  return (
    <View style={styles.chart}>
      <View style={styles.tabs} accessibilityRole="tablist">
        {(['chart', 'measure'] as const).map((each) => (
          <Touchable
            key={each}
            accessibilityRole="tab"
            aria-selected={tab === each}
            onPress={() => setTab(each)}
            style={styles.tab}
          >
            <Text
              isTight
              variant={tab === each ? 'textMedium14' : 'textLight14'}
              style={tab !== each && styles.quiet}
            >
              {titles[each]}
            </Text>
          </Touchable>
        ))}
      </View>
      {tab === 'chart' && (
        <>
          <ChartTable productType={productType} rows={rows} />
          {productType !== 'Shoes' && !!rows?.length && (
            <Text variant="textLight10" style={styles.unit}>
              {stringConstants.measurementsInInches}
            </Text>
          )}
        </>
      )}
      {tab === 'measure' && <HowToMeasure productType={productType} />}
    </View>
  );
}

function ChartTable({ productType = '', rows }: { productType?: string; rows: Rows }) {
  const palette = usePalette();
  const styles = SizeModalStyles(palette);
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector((state) => state.pdp.sizeChartStatus[productType] === 'error');
  const columns = useMemo(() => getColumns(rows), [rows]);

  if (!rows) {
    return (
      <View style={styles.message}>
        {hasFailed ? (
          <LoadFailed
            message="The size chart could not be loaded."
            onRetry={() => dispatch(fetchSizeChart(productType))}
          />
        ) : (
          <ActivityIndicator color={palette.primaryText} accessibilityLabel="Loading the size chart" />
        )}
      </View>
    );
  }
  if (!rows.length) {
    return (
      <View style={styles.message}>
        <Text variant="textRegular14" style={styles.messageText}>
          There is no size chart for this style yet
        </Text>
      </View>
    );
  }
  return (
    <View style={styles.table}>
      {columns.map((column) => (
        <View key={column} style={{ width: getWidth(column, columns.length) }}>
          <View style={styles.chartCell}>
            <Text isTight variant="textBold10" style={styles.heading}>
              {column === 'size' ? '' : column === footLength ? 'FOOT LENGTH\n(in cm)' : column}
            </Text>
          </View>
          {rows.map((row) => (
            <View key={String(row.size)} style={[styles.chartCell, styles.valueCell]}>
              <Text
                isTight
                variant={column === 'size' ? 'textBold12' : 'textLight12'}
                accessibilityLabel={
                  column === 'size' ? undefined : `Size ${row.size}, ${column} ${row[column]}`
                }
                style={styles.value}
              >
                {row[column]}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const pictureSize = { width: s(340), height: vs(340) };
const labels = { front: 'How the front is measured', back: 'How the back is measured' };

function HowToMeasure({ productType }: { productType?: string }) {
  const styles = SizeModalStyles(usePalette());
  const [zoomed, setZoomed] = useState<Side>();
  const pictures = useMemo(() => getHowToMeasureImage(productType), [productType]);
  const sides = (['front', 'back'] as const).filter((side) => pictures[side]);
  const url = zoomed && pictures[zoomed];

  if (!sides.length) {
    return (
      <View style={styles.message}>
        <Text variant="textRegular14" style={styles.messageText}>
          There are no pictures for this kind of style yet
        </Text>
      </View>
    );
  }
  return (
    <ScrollView style={styles.pictures} nestedScrollEnabled>
      {sides.map((side) => (
        <View key={side}>
          <Touchable accessibilityLabel={`${labels[side]}, enlarge`} onPress={() => setZoomed(side)}>
            <Image uri={pictures[side]} {...pictureSize} resizeMode="contain" />
          </Touchable>
          <IconButton
            accessibilityLabel={`${labels[side]}, full screen`}
            svgIconProps={{ name: svgIconsName.FullScreenSvg, width: s(24), height: vs(24) }}
            containerStyle={styles.enlarge}
            onPress={() => setZoomed(side)}
          />
        </View>
      ))}
      {zoomed && url && (
        <ModalWindow animationType="slide" onClose={() => setZoomed(undefined)}>
          <View style={styles.zoom}>
            <IconButton
              accessibilityLabel="Close"
              svgIconProps={{
                name: svgIconsName.CloseSvg,
                width: s(30),
                height: vs(30),
                primaryColor: '#FFF',
              }}
              containerStyle={styles.closeZoom}
              onPress={() => setZoomed(undefined)}
            />
            <CustomImageZoom
              url={url}
              width={screenWidth}
              height={vs(600)}
              resizeMode="contain"
              springsBack
              accessibilityLabel={`${labels[zoomed]}, double tap to zoom`}
              singleTapCallback={() => setZoomed(undefined)}
              style={styles.zoomed}
            />
          </View>
        </ModalWindow>
      )}
    </ScrollView>
  );
}
