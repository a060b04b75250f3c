/*
 * Gives a Nigerian player winnings of 850, then opens the pages that show money and looks at the
 * visible labels frame by frame for an N standing directly before a digit.
 */
using System.Text.RegularExpressions;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.MoneyArea;

public sealed partial class NairaTests
{
    /// <summary>For a few frames after each opening it read "N850".</summary>
    [Fact]
    public void A_sum_has_its_sign_from_the_first_frame()
    {
        using var app = new WholeApp();
        app.SignIn("Ada", "NG");
        app.Get<Ledger>().Move(new(Operator.Contests.PrizeKind, "1", "Mivel Cup #2"), Account.House("NGN"),
            Account.Withdrawable(app.Player), 850);
        app.Skip(TimeSpan.FromSeconds(1));
        app.Open(SceneNames.Home);
        Hand.Wait(1);
        string[] pages = ["ReferenceNavHistory", "ReferenceNotification", "WalletTotal"];
        // Each page is opened twice, so that a later opening is watched as well as the first.
        foreach (var page in pages.Concat(pages))
        {
            Hand.Tap(page);
            // Looks before it waits, so the state right after the tap counts too; 30 steps of
            // 0.016 cover about half a second.
            for (var frame = 0; frame < 30; frame++)
            {
                Assert.DoesNotContain(Find.Each<Label>().ToList(),
                    label => label.Node.IsSeen && Bare().IsMatch(label.Text));
                Hand.Wait(0.016);
            }
            Hand.Back();
            Hand.Wait(1);
        }
    }

    /// <summary>
    /// Matches "N850" but not "NGN 850" or "NGN850", where no N both starts a word and meets a
    /// digit.
    /// </summary>
    [GeneratedRegex(@"\bN\d")]
    private static partial Regex Bare();
}
