import { ArrowRightIcon } from '@phosphor-icons/react/dist/csr/ArrowRight';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import styles from './example_pictures.module.css';

interface Example {
  readonly title: string;
  readonly image: string;
}

interface Props {
  readonly left: Example;
  readonly right: Example;
  /** Shows that the right picture was made from the left one. */
  readonly hasArrow?: boolean;
}

/** Two pictures side by side that show the effect of a setting. */
export function ExamplePictures({ left, right, hasArrow = false }: Props) {
  return (
    <div className={styles.example}>
      <Figure {...left} />
      {hasArrow && <ArrowRightIcon className={styles.arrow} weight="bold" />}
      <Figure {...right} />
    </div>
  );
}

function Figure({ title, image }: Example) {
  return (
    <figure className={styles.figure}>
      <figcaption className={styles.caption}>{title}</figcaption>
      <div className={styles.picture}>
        <FitNetworkImage url={image} size={60} alt={title} />
      </div>
    </figure>
  );
}
