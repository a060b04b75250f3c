/*
 * Checks the entry and cup pages as gallery scenes, without an operator, along with the reading of
 * a balance from a reply. Show puts up a scene by its gallery name and steps the app, after which
 * the tests read the view or form and tap through it.
 */
namespace LudoMivel.Game.Tests.LobbyArea;

public sealed class ModePageLayoutTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The parts 10.50 and 2 add up to 12.5, whether written as text or number. With one part
    /// missing the result is null, here -1, and not the smaller sum.
    /// </summary>
    [Theory]
    [InlineData("""{"play_balance":"10.50","withdrawable_balance":2}""", 12.5)]
    [InlineData("""{"play_balance":10}""", -1)]
    public void A_balance_needs_both_of_its_parts(string reply, decimal balance) =>
        Assert.Equal(balance, EntryReferenceView.BalanceIn(reply) ?? -1);

    [Fact]
    public void Before_the_fees_are_known_their_blank_cards_wait()
    {
        Show("Entry.Loading");
        var view = Find.First<EntryReferenceView>()!;
        Assert.All(view.Fees, fee => Assert.True(fee.Node.Active));
        Assert.True(Hand.Sees("5 mins"));
        // The blank cards are visible but cannot be tapped, and neither can the play button, so no
        // match can start with an unknown fee.
        Assert.DoesNotContain(view.Fees.Append(view.Play!), button => button.Interactable);
        Assert.True(Hand.Sees("Fees and prizes load after sign-in"));
    }

    [Fact]
    public void A_cups_tabs_change_its_card_and_only_the_results_have_a_podium()
    {
        Show("Entry.Cup");
        var form = (CupForm)Find.First<SampleCup>()!.Prototype!.Form;
        Assert.Equal(("LIVE", "Attempt recorded"), (form.Card.Badge.Text, form.Card.Status.Text));
        Hand.Tap("UpcomingTab");
        Assert.Equal(("UNAVAILABLE", false), (form.Card.Badge.Text, form.Podium.Node.Active));
        Hand.Tap("ResultsTab");
        // The third place has no rank yet and shows a dash, but keeps its spot on the podium.
        Assert.Equal(["01", "02", "—"], form.Card.Podium.Select(place => place.Rank.Text));
        Assert.Equal((true, false), (form.ResultsAction.Node.Active, form.Primary.Node.Active));
        Hand.Tap("LiveTab");
        Hand.Tap("Join");
        Hand.Tap("Confirm");
        // Confirming must also close the overlay, or it would go on covering the page.
        Assert.False(form.Confirmation!.Overlay.Active);
    }

    void Show(string scene)
    {
        App.Scenes.Show(scene, Array.Find(EntryPageGallery.Entries, entry => entry.Name == scene)!.Build);
        app.Step(3);
    }
}
