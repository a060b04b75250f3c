/*
 * Checks which overlays the legacy theme dresses and which role it gives their buttons. The first
 * test calls ApplyTree itself on a card under a trial canvas; the second leaves the dressing to
 * the running app and then taps the button.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class OverlayThemeTests : IDisposable
{
    readonly WholeApp app = new();

    public OverlayThemeTests() => app.Open();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// PayDialog is dressed at 400 wide but not at 200, nor under a SelfStyled canvas; LoadingModal
    /// is dressed even at 100.
    /// </summary>
    [Theory]
    [InlineData("PayDialog", 400, false, true)]
    [InlineData("PayDialog", 200, false, false)]
    [InlineData("PayDialog", 400, true, false)]
    [InlineData("old_PayDialog", 400, false, false)]
    [InlineData("ShadowSheet", 400, false, false)]
    [InlineData("LoadingModal", 100, false, true)]
    public void Only_an_overlay_that_no_screen_owns_is_dressed_and_only_once(
        string name, float width, bool isOwned, bool isDressed)
    {
        var canvas = Stage.Canvas("Trial");
        if (isOwned) canvas.Add<SelfStyled>();
        var card = canvas.Centred(name, width, 300).Tint(Color.Black).Node;
        // The second run must find the card already dressed, or it would have two children.
        for (var run = 0; run < 2; run++) LegacyOverlayTheme.ApplyTree(card);
        Assert.Equal(isDressed ? 1 : 0, card.ChildCount);
    }

    /// <summary>
    /// Delete is a danger even on yellow, while red alone makes none of Quit. Yellow makes Go
    /// primary but not Cancel, and Retry is primary on a dark fill.
    /// </summary>
    [Theory]
    [InlineData("DeleteButton", "#FFD100", false, true)]
    [InlineData("RemoveButton", "#C02020", false, true)]
    [InlineData("QuitButton", "#C02020", false, false)]
    [InlineData("CancelButton", "#FFD100", false, false)]
    [InlineData("GoButton", "#FFD100", true, false)]
    [InlineData("RetryButton", "#202020", true, false)]
    public void A_button_s_role_follows_its_name_and_fill_and_it_still_takes_taps(
        string name, string fill, bool primary, bool danger)
    {
        var card = new Node("Trial").Layered(CanvasOrders.Notice).Centred("LoadingModal", 800, 600)
            .Tint(Color.Black).Node;
        var taps = 0;
        card.Centred(name, 400, 100).Tint(Color.Hex(fill), takesHits: true).Node.Tappable().Calling(() => taps++);
        // The app needs this moment to dress the card, which puts the state below the button.
        Hand.Wait(0.1);
        Hand.Tap(name);
        var state = card.Child(name)!.GetBelow<OverlaySurfaceState>()!;
        Assert.Equal((primary, danger, 1), (state.Primary, state.Danger, taps));
    }
}
