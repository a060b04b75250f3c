using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;

namespace LudoMivel.Game;

/// <summary>The round button in the lower right corner of an entry panel, where a screen has one.</summary>
static class EntryFloatingButton
{
    public static Node? Polish(Node? near, string name, string ring, Color fill, Color ink)
    {
        var button = near?.Name == name ? near : PanelTools.FindSceneNamed(name) ?? near?.Root.MaybeBelow(name);
        if (button == null) return null;
        var place = button.Box.Position == Vector2.Zero ? new(-34, 44) : button.Box.Position;
        button.Box.At(Anchor.BottomRight, place, new(108));
        button.IconFace(GetSoftCircleSprite(), fill).Edged(new(1, 0.886f, 0.518f, 0.55f), 2).Pressable();
        button.GetBelow<Label>(inactive: true)?.Node.Lettered(">", 42, ink);
        button.EnsureFilled(ring, -10, -10, -10, -10)
            .IconFace(GetSoftCircleSprite(), new(1, 0.84f, 0, 0.28f)).MoveFirst();
        button.MoveLast();
        return button;
    }
}
