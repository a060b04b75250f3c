/*
 * Gives one button two looks: a card in the chooser's list, or a plain gold button in the form's
 * dock. Both go through Dress, which moves the button to its new parent and sets each trait that
 * differs, so either look can follow the other.
 */
namespace LudoMivel.Game;

/// <summary>A card of the chooser. It reads from its label what it stands for.</summary>
public sealed record PayoutChoiceCard(
    Button Button, Label Label, Label Description, ActivityPrototypeIcon Icon, Node Arrow, ProfileCardSurface Surface)
{
    public void ShowAsCard(Node list)
    {
        // The label has to carry the method's name by now. The first match wins, so a name with
        // both "mobile" and "bank" counts as mobile.
        var text = Label.Text;
        (Description.Text, Icon.Shows) =
            text.HoldsAny("stable") ? ("Send to a stablecoin wallet.", ActivityPrototypeIcon.Kind.Wallet)
            : text.HoldsAny("mobile") ? ("Send to your mobile wallet.", ActivityPrototypeIcon.Kind.MobileWallet)
            : text.HoldsAny("bank") ? ("Send to a bank account.", ActivityPrototypeIcon.Kind.Bank)
            : ("Set up this payout method.", ActivityPrototypeIcon.Kind.Wallet);
        Dress(list, isCard: true);
        // Undoes the stretching that ShowAsButton gives the label.
        ActivityPrototypeLayout.At(Label.Box, 72, 16, 270, 25, 1);
    }

    /// <summary>The third card is also the form's gold button.</summary>
    public void ShowAsButton(Node dock)
    {
        Dress(dock, isCard: false);
        Button.Box.Stretch();
        Label.Box.Stretch(12, 4, 12, 4);
    }

    void Dress(Node parent, bool isCard)
    {
        if (Button.Node.Parent != parent) Button.Node.SetParent(parent);
        // The icon's parent is switched along with the arrow and the description, so the icon has
        // to sit inside a node of its own.
        Icon.Node.Parent!.Active = Arrow.Active = Description.Node.Active = isCard;
        (Surface.Gold, Surface.Radius) = (!isCard, isCard ? 18 : 14);
        (Label.Align, Label.Color) = isCard ? (TextAlign.Left, Color.White) : (TextAlign.Center, Color.Black);
    }
}
