using SkiaSharp;

namespace LudoMivel.Desktop;

/// <summary>A way to bring a frame into a window.</summary>
interface IDisplay : IDisposable
{
    /// <summary>
    /// The canvas for the phone's next frame, in a window of this size of pixels, and whether it still shows the last.
    /// </summary>
    SKCanvas Begin(int width, int height, out bool showsLast);

    /// <summary>
    /// Shows the frame, which differs from the last one in these parts; may wait for the screen to be ready.
    /// </summary>
    void Show(IReadOnlyList<SKRectI> changed);
}
