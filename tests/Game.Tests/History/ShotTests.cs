/*
 * Photographs the history panel in two languages and sizes while it is tapped through its detail,
 * share and filter views. Nothing is asserted, so the test fails only if a step does. The pictures
 * are numbered in the order of the steps, from 0 to 5.
 */
using LudoMivel.Operator;
using static LudoMivel.Game.Tests.HistoryHand;
namespace LudoMivel.Game.Tests;
public sealed class HistoryShotTests
{
    [Theory, InlineData("en", 450, 900), InlineData("fr", 360, 720)]
    public void Shots(string l, int w, int h)
    {
        using var app = new WholeApp();
        app.SignIn("Amie", language: l);
        app.Open(SceneNames.Home);
        App.Screen.Size = new(w * 2, h * 2);
        Hand.Wait(0.5);
        app.Get<Wallets>().Give(new("deposit", "DEP-3FA9AB12CD34", "Mobile money"), app.Player, 200);
        Open();
        var n = 0;
        void S() => Snapshot.Save($"/tmp/hist-{l}{n++}.png", w);
        var b = Panel.Get<LudoMivelAAAHistoryCenterPanelBackendBinder>()!;
        S();
        Hand.Tap(Rows[0]); Hand.Wait(0.4); S();
        Tap("HistoryDetailShareButton"); S();
        Tap("HistoryDetailCloseButton"); Hand.Wait(2);
        Tap("HistoryFilterButton"); S();
        Tap("HistoryFilterCloseButton", "HistoryTabEvents"); S();
        // These rows go straight to the binder, past the operator, to picture awkward content:
        // long subtitles, three opponents in one row, and a refund without subtitle or status.
        b.Show("""[{"id":1,"title":"Withdrawal","subtitle":"Wave · 220 7012345 · On its way","amount":"-D 12,600","status":"processing","created_at":"2026-02-28T10:00:00Z"},{"id":2,"title":"Refund","amount":"+D 5","created_at":"2026-01-28T10:00:00Z"}]""",
          """[{"id":11,"title":"Classic Arena","result":"Won","opponent":"Fatoumata Jallow, Ousman Ceesay, Modou Lamin Bah","net":"67","ended_at":"2026-03-01T11:00:00Z"},{"id":12,"title":"Classic Duel","result":"Lost","opponent":"Ba","net":"-25","ended_at":"2026-02-18T11:00:00Z"}]""");
        Tap("HistoryTabAll"); S();
    }
}
