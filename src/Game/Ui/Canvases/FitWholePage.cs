namespace LudoMivel.Game;

/// <summary>Keeps the whole design page on the screen: a tall phone follows its width, a wide one its height.</summary>
[Single, Needs(typeof(CanvasScaler))]
public sealed class FitWholePage : Component
{
    protected override void OnEnable()
    {
        App.Screen.Changed += Fit;
        Fit();
    }

    protected override void OnDisable() => App.Screen.Changed -= Fit;

    void Fit()
    {
        var scaler = Get<CanvasScaler>()!;
        scaler.Match = App.Screen.Width * scaler.Reference.Y > App.Screen.Height * scaler.Reference.X ? 1 : 0;
    }
}
