/*
 * Finds or builds one row of two buttons for the hero and readies it each time Ensure is called.
 * Ensure shows the row, passes each button to EnsureButton, and then evens out the layout and the
 * label colours. Calls may repeat: sprites, captions and visible fills already there stay, while
 * activity, scale, label size and spacing are written again. IsPressed only reads the state of the
 * hero and of the two buttons.
 */
using static LudoMivel.Game.HomeDesign;

namespace LudoMivel.Game;

/// <summary>The row of two buttons that all slides of the hero share. What is authored of it is kept.</summary>
static class HeroActions
{
    public const string RowName = "HeroActions";
    public const string Primary = "HeroActionJoinCupButton", Secondary = "HeroActionMivelPayButton";

    const float HeroActionHeightCss = 40, HeroActionsSideCss = 16, HeroActionsBottomCss = 15;

    static readonly Color Gold = Color.Hex("#FFD600");

    /// <summary>
    /// PaintLabels looks up each name on its own and passes over those that are absent.
    /// </summary>
    static readonly (string Name, Color Ink)[] Labels =
    [
        (Primary + "Text", Gold), ("HeroPrimaryVisualButtonText", Gold),
        (Secondary + "Text", Color.White), ("HeroSecondaryVisualButtonText", Color.White),
    ];

    public static Node Ensure(Node hero)
    {
        var row = hero.Nearest(RowName)
            ?? hero.Footed(RowName, Hpx(HeroActionHeightCss), Hpx(HeroActionsBottomCss), Hpx(HeroActionsSideCss));
        // A row found under some other parent is brought directly under the hero.
        row.SetParent(hero);
        row.Loose().Active = true;
        row.Get<FadeGroup>()?.SetShown(true);
        EnsureButton(row, Primary, "START FREE", Color.Hex("#08080E"));
        EnsureButton(row, Secondary, "RULES", Color.Black.WithAlpha(0.24f));
        var line = row.GetOrAdd<RowGroup>();
        (line.Spacing, line.ChildAlignment) = (Hpx(9), Alignment.Center);
        line.ControlWidth = line.ControlHeight = line.ExpandWidth = line.ExpandHeight = true;
        // The row's own hint is left out, as it would size the row and not a button. Equal
        // flexible widths share the row evenly, and 40 design pixels make about 100.5 units of
        // height.
        foreach (var hint in row.EachBelow<LayoutHint>(inactive: true))
            if (hint.Node != row)
                (hint.MinHeight, hint.PreferredHeight, hint.FlexibleWidth) =
                    (Hpx(HeroActionHeightCss), Hpx(HeroActionHeightCss), 1);
        PaintLabels(row);
        // The last sibling is drawn on top, so the slides don't cover the buttons.
        row.MoveLast();
        return row;
    }

    /// <summary>Whether a finger is on the hero or on one of its buttons.</summary>
    public static bool IsPressed(Node hero) =>
        IsHeld(hero) || IsHeld(hero.MaybeBelow(Primary)) || IsHeld(hero.MaybeBelow(Secondary));

    /// <summary>
    /// A missing node or one without a button counts as not held.
    /// </summary>
    static bool IsHeld(Node? node) => node?.Get<Button>() is { State: ControlState.Pressed };

    public static void PaintLabels(Node root)
    {
        foreach (var (name, ink) in Labels) root.MaybeBelow(name)?.Get<Label>()?.Color = ink;
    }

    static void EnsureButton(Node row, string name, string caption, Color fill)
    {
        // Asked before EnsureChild, after which the child would be found in every case.
        var isNew = row.MaybeChild(name) is null;
        var button = row.EnsureChild(name);
        (button.Active, button.Box.Scale) = (true, Vector2.One);
        button.GetOrAdd<LayoutHint>();
        var face = button.Pressable().Get<Picture>()!;
        if (face.Sprite == null)
            (face.Sprite, face.Mode) = (LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(), PictureMode.Sliced);
        // An authored fill is replaced only when nearly clear: an alpha of 0.04 is repainted, one
        // of 0.24 stays.
        if (isNew || face.Color.A < 0.05f) face.Color = fill;
        if (isNew && name == Secondary) button.Edged(Color.Black.WithAlpha(0.18f));
        if (isNew) button.Add<LudoMivelAAAHomeHeroActionPressFx>();
        button.Get<Button>()!.Interactable = true;

        var words = button.MaybeChild(name + "Text") ?? button.Filled(name + "Text");
        // The caption is set only on a label added here, so authored words survive while size and
        // alignment are imposed.
        var label = words.Get<Label>() ?? words.Add<Label>(label => label.Text = caption);
        (words.Active, label.Size, label.Align) = (true, Hpx(10.5f), TextAlign.Center);
        LudoMivelAAAHomeHeroSliderLayoutUtility.MakeOneBoldLine(label);
    }
}
