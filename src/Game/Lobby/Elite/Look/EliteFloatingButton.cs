using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;

namespace LudoMivel.Game;

/// <summary>The round button in the lower right corner, where a screen has one. It opens Play Free.</summary>
static class EliteFloatingButton
{
    public const string Name = "EliteFloatingButton", RingName = "EliteFloatPulseRing";

    public static void Polish(Node? near)
    {
        var button = near?.Name == Name ? near : PanelTools.FindSceneNamed(Name) ?? near?.Root.MaybeBelow(Name);
        if (button == null) return;
        var place = button.Box.Position == Vector2.Zero ? new(-34, 44) : button.Box.Position;
        button.Box.At(Anchor.BottomRight, place, new(108));
        button.IconFace(GetSoftCircleSprite(), ElitePalette.DuelAction.Normal)
            .Edged(new(1, 0.886f, 0.518f, 0.55f), 2).Pressable();
        button.GetBelow<Label>(inactive: true)?.Node.Lettered(">", 42, Color.White);
        button.EnsureFilled(RingName, -10, -10, -10, -10)
            .IconFace(GetSoftCircleSprite(), new(1, 0.84f, 0, 0.28f)).MoveFirst();
        button.GetOrAdd<LudoMivelAAAEliteOpenButton>();
        button.GetOrAdd<LudoMivelAAAEliteFloatingMotion>();
        button.MoveLast();
    }
}
