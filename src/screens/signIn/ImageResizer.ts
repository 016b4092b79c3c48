import { Dimensions } from 'react-native';

/**
 * Scales lengths from the canvas on which the pictures were designed to the window. After a change of the window's
 * size, a new instance is needed.
 */
export class ImageResizer {
  private readonly window = Dimensions.get('window');
  private readonly canvas =
    this.getCurrentDeviceAspectRadio() === this.get2048DeviceAspectRatio()
      ? { width: 1536, height: 2048 }
      : { width: 1600, height: 2560 };

  getWidth(length: number): number {
    return (length / this.canvas.width) * this.window.width;
  }

  getHeight(length: number): number {
    return (length / this.canvas.height) * this.window.height;
  }

  getCurrentDeviceAspectRadio(): number {
    return this.window.width / this.window.height;
  }

  get2048DeviceAspectRatio(): number {
    return 2048 / 1536;
  }
}
