/*
 * Checks who answers the back button: owners are asked from the highest rank down until one acts,
 * and those not on show are passed over. Owner registers a handler that notes its name, and Press
 * returns the names in the order they were asked.
 */
namespace LudoMivel.Engine.Tests.Input;

public class BackTests
{
    [Fact]
    public void The_topmost_on_show_answers_and_one_press_acts_once()
    {
        using var app = new TestApp();
        List<string> answers = [];
        var page = Owner("page", 0, true);
        var sheet = Owner("sheet", 10, true);
        var popup = Owner("popup", 20, true);
        Owner("idle popup", 20, false);
        var broken = Owner("broken", 30, true);
        App.Back.Add(broken, 30, () => throw new InvalidOperationException("It fails"));

        // The broken owner fails first without stopping the rest. At equal rank the later one is
        // asked first.
        Assert.Equal("idle popup popup", Press());
        popup.Node.Active = false;
        Assert.Equal("idle popup sheet", Press());
        sheet.Node.DestroyNow();
        // Popup now ranks below page. This handler acts without noting a name, so it leaves no
        // trace in later answers.
        App.Back.Add(popup, -1, () => true);
        popup.Node.Active = true;
        Assert.Equal("idle popup page", Press());
        page.Get<FadeGroup>()!.Alpha = 0;
        Assert.Equal("idle popup", Press());
        page.Get<FadeGroup>()!.Alpha = 1;
        App.Back.Remove(page);
        page.Enabled = false;
        Assert.Equal("idle popup", Press());

        string Press()
        {
            answers.Clear();
            Hand.Back();
            Hand.Wait(0.1);
            return string.Join(' ', answers);
        }

        Component Owner(string name, int rank, bool acts)
        {
            var owner = new Node(name).Add<FadeGroup>();
            App.Back.Add(owner, rank, () =>
            {
                answers.Add(name);
                return acts;
            });
            return owner;
        }
    }
}
