/*
 * Shows the item's photos in a carousel, either all of them or just the actual ones, with counter,
 * labels, voice player and votes laid over it. Until the item is there and its first photo has
 * settled, a cover hides the loading and the mode can't change. The mode yields the list called
 * shown, which the carousel, counter and viewer share. Each change of mode or product rewinds to
 * the first photo, and may ask the seller for proof if no actual photo exists.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Thumbnail } from '@/components/DesignKit';
import { Carousel, type CarouselRef } from '@/components/lists/Carousel';
import { ActualPhotoBadge } from '@/components/product/ActualPhotoBadge';
import { ProductVoteBar } from '@/components/product/ProductVoteBar';
import { DetailVoicePlayer } from '@/components/voice/DetailVoicePlayer';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import type { ContentProductDetailModel, ImageProductDetailModel } from '@/models/products';
import { isSold, type ProductStatus } from '@/models/ProductStatus';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { checked } from '@/services/checked';
import { reportMissProofService } from '@/services/product/productServices';
import { AppTheme } from '@/theme/colors';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';
import { photoLinkOf } from '@/utils/functional/imageLinks';
import { NavigationServices } from '@/utils/NavigationServices';

import { ActualImagesToggle, EmptyActualImageView } from './actualPhotoViews';
import { LoadingCover, PhotoCounter, SoldLabel } from './galleryLabels';

interface ProductDetailGalleryProps {
  /** Missing until the item has loaded. */
  product?: ContentProductDetailModel;
  images?: ImageProductDetailModel[];
  initShowActualImages?: boolean;
  /** Shown until the first photo has loaded. */
  urlImageFirstLoading?: string;
  isOwner: boolean;
  /**
   * Called once a request has succeeded, even if the answer names no status; the item should then
   * count as asked.
   */
  onAskProofingChanged: (statusId?: ProductStatus) => void;
}

/**
 * Width divided by height, so a window 400 wide gives photos 500 high.
 */
const PHOTO_ASPECT_RATIO = 4 / 5;

export function ProductDetailGallery(props: ProductDetailGalleryProps) {
  const { product, images = [], initShowActualImages, urlImageFirstLoading, isOwner, onAskProofingChanged } = props;
  const { width } = useWindowDimensions();
  const isFocused = useIsFocused();
  const size = { width, height: width / PHOTO_ASPECT_RATIO };

  // Set at the end of loading, whether the photo arrived or failed, so that a broken first photo
  // doesn't leave the cover up for good.
  const [hasFirstPhotoSettled, setFirstPhotoSettled] = useState(false);
  // Without a link for the first photo no load would ever end, so the gallery is ready as soon as
  // the item is.
  const isReady = !!product && (hasFirstPhotoSettled || !photoLinkOf(images[0]));
  // Undefined means that the viewer hasn't chosen yet, and initShowActualImages decides. An
  // explicit false has to win over it, hence ?? below.
  const [chosenMode, setChosenMode] = useState<boolean>();
  const isActualMode = isReady && (chosenMode ?? !!initShowActualImages);
  const shown = isActualMode ? images.filter(image => image.takenByMorvani) : images;
  const lacksActualPhotos = isActualMode && !shown.length;

  const carousel = useRef<CarouselRef>(null);
  const [index, setIndex] = useState(0);
  // A failure is passed over silently. It leaves proofAsked unset, so the next switch to actual
  // photos asks again.
  const { send: askForProof } = useMountedRequest(
    (id: string) => checked(reportMissProofService)(id),
    ({ data }) => onAskProofingChanged(data?.statusId),
    () => undefined,
  );
  // Reads the current values without making them dependencies; otherwise a change in any of them
  // would rewind the carousel.
  const restart = useEffectEvent(() => {
    // lacksActualPhotos implies that the product is present, as isReady requires it.
    if (lacksActualPhotos && !product.proofAsked) {
      askForProof(String(product.id));
    }
    carousel.current?.rewind(Platform.OS === 'ios');
  });
  // A successful request gives a new product and runs this once more, but proofAsked is true by
  // then, so no second request follows. Any other new product object rewinds too, which is why the
  // reducer keeps the old one after a quiet load without news.
  useEffect(() => restart(), [isActualMode, product]);

  // The position counts within shown, so the links must come from the same list or the viewer
  // would open another photo.
  const openViewer = (activeIndex: number) =>
    NavigationServices.navigate('ImagesZoomViewer', {
      imageUrls: shown.map(photoLinkOf),
      activeIndex,
      title: product?.productName,
    });

  const renderPhoto = (image: ImageProductDetailModel, position: number) => (
    <View key={position} style={size}>
      <TouchableDebounce
        accessibilityLabel={`Ảnh ${position + 1} trên ${shown.length}`}
        activeOpacity={1}
        style={size}
        onPress={() => openViewer(position)}
      >
        {/* The first photo has the connection to itself; after that, one photo is loaded ahead. */}
        {position <= (isReady ? index + 1 : 0) && (
          <Thumbnail
            {...size}
            borderRadius={0}
            source={{ uri: photoLinkOf(image) }}
            onLoadEnd={() => setFirstPhotoSettled(true)}
          />
        )}
      </TouchableDebounce>
      {!!image.takenByMorvani && <ActualPhotoBadge />}
    </View>
  );

  // Narrowing from three photos to one while the index is 2 leaves that index until the carousel
  // snaps; the counter's Math.min(3, 1) shows 1/1 meanwhile. The empty views also wait for
  // isReady, so an item that is still loading isn't taken for one without photos.
  return (
    <View style={[styles.gallery, size]}>
      <Carousel ref={carousel} step={width} onSnap={setIndex}>
        {shown.map(renderPhoto)}
      </Carousel>
      {isReady && !shown.length && (
        <View style={StyleSheet.absoluteFill}>
          {isActualMode ? (
            <EmptyActualImageView
              isOwner={isOwner}
              onUpdateActualImagePress={() =>
                NavigationServices.navigate('AddProofByCamera', { forProduct: product.id })
              }
            />
          ) : (
            <Thumbnail {...size} borderRadius={0} />
          )}
        </View>
      )}
      {shown.length > 0 && <PhotoCounter current={Math.min(index + 1, shown.length)} total={shown.length} />}
      {isSold(product?.statusId) && <SoldLabel />}
      {product && (
        <View style={[styles.corner, isNarrow && styles.aboveToggle]}>
          <DetailVoicePlayer id="product_detail" isFocused={isFocused} productId={product.id} url={product.audioUrl} />
          <ProductVoteBar product={product} />
        </View>
      )}
      {isReady ? (
        <ActualImagesToggle state={isActualMode} toggle={wasOn => setChosenMode(!wasOn)} />
      ) : (
        <LoadingCover {...size} imageUrl={urlImageFirstLoading} />
      )}
    </View>
  );
}

/**
 * box-none lets touches between the player and the votes reach the photo beneath, while the two
 * controls keep theirs.
 */
const styles = StyleSheet.create({
  gallery: { backgroundColor: AppTheme.colors.tertiary_light },
  corner: {
    alignItems: 'flex-end',
    bottom: AppSpaces.S8,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: AppSpaces.S8,
  },
  aboveToggle: { bottom: AppSpaces.S56 },
});
