/*
 * Bundles the four colours of a sub-mode into one value, with Purple and Cyan as ready sets that
 * serve the overlay controller as its defaults for duel and arena.
 */
namespace LudoMivel.Game;

/// <summary>The colours that <see cref="LudoMivelAAAEliteAuthoredOverlayController"/> gives one sub-mode.</summary>
public sealed record EliteTheme(Color Accent, Color Light, Color Hero, Color SubText)
{
    public static readonly EliteTheme
        Purple = new(ElitePalette.ElitePurpleMid, ElitePalette.EliteLilac, ElitePalette.HeroFill, new(1, 1, 1, 0.68f)),
        Cyan = new(Color.Hex("#39BFFF"), Color.Hex("#7FDCFF"), Color.Hex("#0F1C24"),
            Color.Hex("#061019").WithAlpha(0.66f));
}
