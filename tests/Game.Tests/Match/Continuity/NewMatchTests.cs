/*
 * Checks the question that the app puts to the backend before a new match, and what the answer
 * does to the data of the last one. Each test sets the backend's answer, calls Prepare for a panel
 * and lets a little time pass for the reply. The outcome is then read from the collected
 * callbacks, the one-time approval and the stored match data.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A new paid match begins only when the backend is done with the last one.</summary>
public sealed class NewMatchTests : IDisposable
{
    const string Ask = "match/prepare-new-classic-elite-match.php";

    readonly Phone phone = new();
    /// <summary>
    /// Takes both callbacks: "go" for an approval, the message for a refusal. Comparing the whole
    /// list therefore also proves that nothing else was called.
    /// </summary>
    readonly List<string> answers = [];
    readonly Panel panel;

    public NewMatchTests()
    {
        phone.Open(Phone.Home);
        // Made after Open, so that it belongs to the scene just opened.
        panel = new Node("Panel").Add<Panel>();
    }

    public void Dispose() => phone.Dispose();

    void Prepare() => ClassicEliteNewMatchCleanupPreflight.Prepare(panel, LudoMivelBackendClient.Instance,
        () => answers.Add("go"), answers.Add);

    [Fact]
    public void One_approval_starts_one_match_and_clears_the_last_one()
    {
        phone.Answer(Ask, 200, "{}");
        phone.Matched();
        PendingMatchResultState.SetPending("77");
        PendingSettlementState.SetPending("77", "{}", "", "");
        App.Settings.SetText("CurrentMatchModeKey", "Elite");
        App.Settings.SetText("SelectedModeKey", "practice");
        Prepare();
        phone.Pass(0.2);
        Assert.Equal(["go"], answers);
        Assert.True(ClassicEliteNewMatchCleanupPreflight.TryConsumeApproval(panel));
        // The first call used the approval up, so a second start needs a new Prepare.
        Assert.False(ClassicEliteNewMatchCleanupPreflight.TryConsumeApproval(panel));
        Assert.False(GameplaySessionData.HasData || PendingMatchResultState.HasPendingResultOrSettlement);
        Assert.False(App.Settings.Has("CurrentMatchModeKey"));
        Assert.Equal("practice", App.Settings.GetText("SelectedModeKey"));
    }

    /// <summary>
    /// Only the 409 with the known code gets a message of its own; a 409 without it and a 500 share
    /// the other text.
    /// </summary>
    [Theory]
    [InlineData(409, """{"code":"unfinished_classic_elite_match_exists"}""", "Your previous Classic/Elite match is")]
    [InlineData(409, "{}", "Could not verify previous")]
    [InlineData(500, "", "Could not verify previous")]
    public void A_refusal_clears_nothing(int status, string body, string text)
    {
        phone.Answer(Ask, status, body);
        phone.Matched();
        Prepare();
        phone.Pass(0.5);
        Assert.StartsWith(text, Assert.Single(answers));
        Assert.True(GameplaySessionData.HasData);
        Assert.False(ClassicEliteNewMatchCleanupPreflight.TryConsumeApproval(panel));
    }

    [Fact]
    public void A_scene_that_ends_meanwhile_blocks_no_later_start()
    {
        phone.Answer(Ask, 200, null);
        Prepare();
        phone.Pass(0.2);
        phone.GoTo(Phone.Home);
        phone.Answer(Ask, 200, "{}");
        // The first request is still unanswered and its panel went with the old scene, so a new
        // panel asks again. A single "go" shows that the first call neither blocks this one nor
        // reports late.
        ClassicEliteNewMatchCleanupPreflight.Prepare(new Node("Panel").Add<Panel>(), LudoMivelBackendClient.Instance,
            () => answers.Add("go"), answers.Add);
        phone.Pass(0.2);
        Assert.Equal(["go"], answers);
    }

    sealed class Panel : Component;
}
