/*
 * Looks up a label by exact fee: 50 gives "PRO", while 60 finds nothing and gives "ENTRY".
 */
namespace LudoMivel.Game;

/// <summary>What the usual entry fees are called.</summary>
static class ClassicTiers
{
    public static readonly (int Fee, string Label)[] All =
        [(10, "STARTER"), (25, "POPULAR"), (50, "PRO"), (100, "HIGH ROLL"), (250, "ELITE BET"), (500, "CHAMPION")];

    public static string LabelOf(int fee) => Array.Find(All, tier => tier.Fee == fee).Label ?? "ENTRY";
}
