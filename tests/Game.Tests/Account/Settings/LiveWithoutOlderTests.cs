/*
 * Opens live settings and legal pages and checks that no enabled component from the Legacy
 * namespace sits in their panels, hidden nodes included.
 */
namespace LudoMivel.Game.Tests.AccountArea;

public sealed class LiveWithoutOlderTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Theory, InlineData(SceneNames.SettingsSupport), InlineData(SceneNames.LegalResponsible)]
    public void No_older_generation_runs_on_a_live_page(string scene)
    {
        app.SignIn("Amie");
        app.Open(scene);
        Hand.Wait(1);
        var panels = Find.Nodes(inactive: true)
            .Where(node => node.Name is "SettingsPanel" or "SupportPanel" or "ResponsiblePlayPanel").ToList();
        // Without this, a renamed panel would leave the list empty and the next check would pass
        // on nothing.
        Assert.NotEmpty(panels);
        Assert.DoesNotContain(panels.SelectMany(panel => panel.AllBelow<Component>(inactive: true)),
            part => part.Enabled && part.GetType().Namespace == "LudoMivel.Game.Legacy");
    }
}
