using System.Numerics;

namespace LudoMivel.Game;

// How the page comes in, and the little that moves afterwards.
public sealed partial class ResultPrototypeLayout
{
    double began;

    void Begin(LudoMivelAAAResultPanelModel model, bool isPreview)
    {
        (previous, this.isPreview, began) = (model, isPreview, App.Clock.UnscaledTime);
        Scroll.Stop();
        Scroll.Content?.Position = Vector2.Zero;
    }

    public override void Tick()
    {
    }
}
