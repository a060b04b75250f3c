using Rectangle = LudoMivel.Engine.Box;

namespace LudoMivel.Game;

public sealed partial class ActivityPrototypeLayout
{
    /// <summary>
    /// The place of one rectangle in the prototype's pixels: left, top, width and height, or, inset, the distances from
    /// the parent's left, right, upper and lower edge.
    /// </summary>
    public sealed record Box(Rectangle Rect, Vector4 Css, bool Inset = false);

    /// <summary>The size in the prototype's pixels and the weight, 400 to 700, of one text.</summary>
    public sealed record Type(Label Text, float Size, int Weight);

    /// <summary>A button whose face is gold always or, when it is selectable, while the button is chosen.</summary>
    public sealed record Control(Button Button, ProfileCardSurface Face, Label? Label, bool Gold, bool Selectable);
}
