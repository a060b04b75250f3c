/*
 * Gives its kinds the card's boxes and the dice placement. Enabling runs AutoFind before Apply, as
 * Apply works on whatever boxes are held by then. Boxes set in the scene are kept, and one not
 * found stays null until the next enable.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Keeps the logo's card, whose four pieces it finds by name.</summary>
public abstract class LogoCardKeeper : CountryKeeper
{
    [MayBeEmpty] public Box? logoCardGlass, logoCardSoftShadow, logoCardYellowGlow, mivelDiceLogo;
    public float shadowScale = 0.58f;

    public virtual void AutoFind()
    {
        logoCardGlass ??= FindRect("Logo Card Glass");
        logoCardSoftShadow ??= FindRect("Logo Card Soft Shadow");
        logoCardYellowGlow ??= FindRect("Logo Card Yellow Glow");
        mivelDiceLogo ??= FindRect("Mivel Dice Logo");
    }

    protected static Box? FindRect(string name) => Find.Named(name, inactive: true).FirstOrDefault()?.Box;

    protected override void OnEnable()
    {
        AutoFind();
        Apply();
    }

    protected void KeepDice(float scale)
    {
        if (mivelDiceLogo is { } dice) (dice.Position, dice.Scale) = (Vector2.Zero, new(scale));
    }
}
