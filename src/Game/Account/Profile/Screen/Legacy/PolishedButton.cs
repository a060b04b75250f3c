/*
 * Colours a button's label, black when gold, passes the gold flag to its card face and ties that
 * face to the button; without a face only the label changes.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A button of the polished profile, which is coloured through its card face.</summary>
public sealed record PolishedButton(Button Button, ProfileCardSurface? Face, Label? Label, bool Gold = false)
{
    public void Apply(Color ink)
    {
        Label?.Color = Gold ? Color.Black : ink;
        if (Face is null) return;
        Face.Gold = Gold;
        FollowPointer(Button, Face);
    }

    internal static void FollowPointer(Button? button, ProfileCardSurface face)
    {
        // Apply may run often, so a face is attached only once.
        if (button is not null && button.Get<PrototypeButtonFace>() is null) Attach(button.Node, face);
    }

    static void Attach(Node node, ProfileCardSurface face) => node.Add<PrototypeButtonFace>(shown => shown.Face = face);
}
