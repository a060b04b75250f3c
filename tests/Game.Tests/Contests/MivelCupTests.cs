/*
 * Exercises the Mivel Cup page against a whole app: its layers, its main button, its messages and
 * what it pays. Open signs Amie in and waits until the event has loaded; UseFreeAttempt then
 * spends the free entry, so that the next one has a price. Faults on the line and altered replies
 * come in through app.Http and app.Transport, while Cash and the contest entries show what the
 * operator really booked.
 */
using System.Text;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class MivelCupTests : IDisposable
{
    readonly WholeApp app = new();

    /// <summary>
    /// Inactive nodes are included because tests still read the page after Back has closed it.
    /// </summary>
    static MivelCupReferenceView Cup => Find.First<MivelCupReferenceView>(inactive: true)!;

    ContestEvent Live => app.Get<ContestCalendar>().Current(Operator.Contest.MivelCup, app.Player);

    decimal Cash => app.Get<Wallets>().Cash(app.Player);

    public void Dispose() => app.Dispose();

    [Fact]
    public void Back_leaves_layer_by_layer_and_a_paid_entry_is_asked_for_first()
    {
        Open();
        UseFreeAttempt();
        Assert.Equal("Play again · D 50", Cup.primaryLabel.Text);
        // Each pair is a button and the layer it opens. Back must close the layer and leave the
        // page beneath it active.
        foreach (var (button, layer) in
                 new[] { ("PagePlayButton", Cup.confirmation), ("MivelCupLeaders", Cup.leaderPopup) })
        {
            Hand.Tap(button);
            Assert.True(layer.IsActive);
            Hand.Back();
            Assert.True(!layer.Active && Cup.Node.Active);
        }
        Hand.Back();
        Assert.False(Cup.Node.Active);
        // The question about the price was opened but never confirmed, so the balance is
        // unchanged.
        Assert.Equal(1000, Cash);
    }

    [Fact]
    public void A_join_whose_reply_is_lost_is_paid_once()
    {
        Open();
        UseFreeAttempt();
        Hand.Tap("PagePlayButton");
        // The operator carries out the join, but the app does not learn of it. A plain retry could
        // therefore pay twice, which is why the page has to refresh first.
        app.Http.Fault = HttpFault.LostReply;
        Hand.Tap("MivelCupConfirm");
        Hand.WaitFor("Entry status uncertain. Tap Refresh before retrying.", 70);
        app.Http.Fault = default;
        Assert.Equal("Refresh event", Cup.primaryLabel.Text);
        Hand.Tap("PagePlayButton");
        Hand.WaitUntil(() => Cup.primaryLabel.Text == "Play");
        Hand.Tap("PagePlayButton");
        app.WaitForScene(SceneNames.Gameplay);
        // One entry at D 50 was taken from 1000; a second payment would leave 900.
        Assert.Equal(950, Cash);
    }

    [Fact]
    public void A_price_that_changes_under_the_question_is_not_paid()
    {
        Open();
        UseFreeAttempt();
        Hand.Tap("PagePlayButton");
        var shown = Cup.ReferenceData!.next_amount;
        // The genuine reply is passed on with its price exchanged, so the page believes in 75
        // while the question still shows the old amount. A null answer is handed on as null.
        var real = app.Transport.Answer!;
        app.Transport.Answer = request => real(request) is not { } reply ? null
            : new(reply.Status, Encoding.UTF8.GetString(reply.Content)
                .Replace($"\"next_amount\":\"{shown}\"", "\"next_amount\":\"75\""));
        Cup.Refresh();
        Hand.WaitUntil(() => Cup.ReferenceData?.next_amount == "75" && Cup.primary.Interactable);
        Hand.Tap("MivelCupConfirm");
        Hand.Wait(0.5);
        var join = app.Transport.Requests.Last(request => request.Url.EndsWith("mivel-cup/join-event.php"));
        // The join must quote the amount the player saw when asked, not the newer one the page has
        // since loaded.
        Assert.Contains($"\"quote_amount\":\"{shown}\"", Encoding.UTF8.GetString(join.Body!.Content));
    }

    /// <summary>
    /// The cases settle which condition wins. An entry already held can be played even with 8 of 8
    /// attempts used, but without one the limit beats a free attempt. A price equal to the balance
    /// of 60 is affordable and 60.01 is not, while a price that is no number asks for a refresh.
    /// </summary>
    [Fact]
    public void The_main_button_follows_the_event()
    {
        (string Reply, string Label, bool IsOpen)[] cases =
        [
            ("'can_play':false,'status':'upcoming'", "Opens soon", false),
            ("'can_play':false,'entry_id':4", "Event ended", false),
            ("'can_play':true,'entry_id':4,'attempts_used':8", "Play", true),
            ("'can_play':true,'free_remaining':1,'attempts_used':8", "No attempts left", false),
            ("'can_play':true,'next_amount':'60','currency_code':'GMD'", "Join · GMD 60", true),
            ("'can_play':true,'next_amount':'60.01'", "Insufficient balance", false),
            ("'can_play':true,'next_amount':'soon'", "Refresh price", true),
        ];
        foreach (var (reply, label, isOpen) in cases)
        {
            // Single quotes keep the cases readable and become JSON's double quotes here.
            var cup = Engine.Json.Read<MivelCupResponse>(
                $"{{'available':true,'max_attempts':8,{reply}}}".Replace('\'', '"'));
            Assert.Equal(new(label, isOpen), MivelCupOffer.Of(cup, busy: false, signedIn: true, balance: 60));
        }
    }

    [Fact]
    public void It_speaks_French_and_says_why_a_player_on_a_break_cannot_enter()
    {
        Open("fr");
        // Opening each layer brings its texts up before missing translations are looked for.
        foreach (var button in new[] { "MivelCupLeaders", "MivelCupTiers", "PageInfoButton" })
        {
            Hand.Tap(button);
            Hand.Back();
        }
        Assert.Empty(French.Missing("Amie"));
        // The break is set directly at the operator and not through the page, so the refusal has
        // to come back as the reply to the tap.
        LudoMivelBackendClient.Instance!.PostJson("responsible-play/self-exclude.php",
            """{"type":"cool_off","confirm":true,"duration_hours":24}""");
        Hand.Wait(0.5);
        Hand.Tap("PagePlayButton");
        Hand.Wait(1);
        Assert.Equal(app.Get<Limits>().BreaksOf(app.Player.Id)[0].Refusal.Message, Cup.message.Text);
        Assert.Empty(app.Get<ContestEntries>().Of(Live, app.Player).Entries);
    }

    [Fact]
    public void An_event_that_could_not_be_loaded_is_loaded_by_the_main_button()
    {
        Open();
        app.Http.Fault = HttpFault.NoConnection;
        Hand.Tap("MivelCupRefresh");
        Hand.WaitUntil(() => Cup.primaryLabel.Text == "Refresh event", 30);
        app.Http.Fault = HttpFault.None;
        Hand.Tap("PagePlayButton");
        Hand.WaitUntil(() => Cup.primaryLabel.Text == "Join · Free");
        // After a failed load the button must load and nothing more; a join on the same tap would
        // leave an entry here.
        Assert.Empty(app.Get<ContestEntries>().Of(Live, app.Player).Entries);
    }

    [Fact]
    public void A_view_without_an_event_loses_its_tab_and_the_selection()
    {
        Open();
        var real = app.Transport.Answer!;
        // The live view alone is answered as empty, so the page has to fall back on the upcoming
        // one.
        app.Transport.Answer = request =>
            request.Url.EndsWith("view=live") ? new(200, """{"success":true,"available":false}""") : real(request);
        Hand.Tap("MivelCupRefresh");
        Hand.WaitUntil(() => Cup.primaryLabel.Text == "Opens soon");
        Assert.Equal((false, CupTab.Upcoming), (Cup.liveTab.Node.Active, Cup.ReferenceTab));
    }

    void Open(string language = "en")
    {
        app.SignIn("Amie", language: language);
        app.Open(SceneNames.Home);
        Hand.Wait(0.5);
        Hand.Tap("ReferenceMivelCup");
        Hand.WaitUntil(() => Cup.primary.Interactable);
    }

    /// <summary>
    /// The attempt is used up at the operator, without playing a match. The page knows nothing of
    /// it until the refresh, after which it offers the paid entry.
    /// </summary>
    void UseFreeAttempt()
    {
        var entries = app.Get<ContestEntries>();
        entries.Start(entries.Join(Live, app.Player), app.Player);
        app.Get<SoloRuns>().Close(Operator.Contest.MivelCup.PlayedAs, Live.Id);
        Hand.Tap("MivelCupRefresh");
        Hand.WaitUntil(() => Cup.primary.Interactable);
    }
}
