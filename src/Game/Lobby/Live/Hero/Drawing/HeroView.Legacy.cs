using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The slides that share one face; shown in "Legacy.Hero.TextSwap" and "Legacy.Hero.Panels".
sealed partial class HeroView
{
    readonly SharedHero shared = new(root);

    static bool SwapsTexts => SharedHero.SwapsTexts;
}
