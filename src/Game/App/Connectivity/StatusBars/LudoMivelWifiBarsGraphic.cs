namespace LudoMivel.Game;

/// <summary>Three rising bars.</summary>
public sealed class LudoMivelWifiBarsGraphic : Component
{
    public Picture[] Bars { get; private set; } = [];

    public void Build()
    {
        Box.SizeDelta = new(30, 20);
        Bars = [Bar(0), Bar(1), Bar(2)];
    }

    Picture Bar(int index) => Node.MaybeChild($"WifiBar_{index + 1}")?.Get<Picture>()
        ?? Node.Hung($"WifiBar_{index + 1}", Anchor.Middle, new(9 * index - 9, 3 * index - 5), new(5, 8 + 6 * index),
            Anchor.Bottom).Tint(StatusBarWords.Green);
}
