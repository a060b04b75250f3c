using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;

namespace LudoMivel.Game;

/// <summary>The look of the round green "FREE" button in the lower right corner.</summary>
public static class LudoMivelAAAPlayFreeFloatingVisualUtility
{
    public const string FloatingButtonName = "PlayFreeFloatingButton",
        LegacyEliteFloatingButtonName = EliteFloatingButton.Name, RingName = "PlayFreeFloatPulseRing";

    public static readonly Color Accent = new(0.161f, 0.847f, 0.518f), Ink = new(0.063f, 0.063f, 0.051f);

    public static Node? FindInScene() => Find.Active(FloatingButtonName) ?? Find.Active(LegacyEliteFloatingButtonName);

    public static Node? ResolveFloating(Node? near) => near?.Name is FloatingButtonName or LegacyEliteFloatingButtonName
        ? near
        : FindInScene() ?? near?.Root.FirstBelow(FloatingButtonName, LegacyEliteFloatingButtonName);

    public static void PolishFloatingButton(Node? near)
    {
        if (ResolveFloating(near) is not { } button) return;
        button.Box.At(Anchor.BottomRight, button.Box.Position == Vector2.Zero ? new(-34, 44) : button.Box.Position,
            new(108));
        button.RoundFace(Accent, 54).Edged(Accent.WithAlpha(0.55f), 2).Pressable();
        button.GetBelow<Label>(inactive: true)?.Node.Lettered("FREE", 22, Ink);
        EnsurePulseRing(button);
    }

    public static void EnsurePulseRing(Node button) =>
        button.EnsureFilled(RingName).IconFace(GetSoftCircleSprite(), Accent.WithAlpha(0.28f)).MoveFirst();
}
