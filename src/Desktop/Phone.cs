using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Desktop;

/// <summary>The phone that the app believes to run on.</summary>
static class Phone
{
    const float Width = 1080;

    /// <summary>Its width in units stays; it is as high as the pixels ask for.</summary>
    public static void Fit(int pixelsAcross, int pixelsDown, float notch)
    {
        if (pixelsAcross <= 0 || pixelsDown <= 0) return;
        var size = new Vector2(Width, MathF.Round(Width * pixelsDown / pixelsAcross));
        App.Screen.Size = size;
        App.Screen.SafeArea = new Rect(0, 0, size.X, size.Y - notch);
    }
}
