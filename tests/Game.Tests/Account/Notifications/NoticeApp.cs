using System.Text.Json.Nodes;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>Amie's whole app, with a line on which the operator's pushes reach her device.</summary>
sealed class NoticeApp : IDisposable
{
    public NoticeApp(string language = "en")
    {
        Whole = new(new() { HousePlayers = null, Given = [new Line()] });
        Whole.SignIn("Amie", language: language);
    }

    public WholeApp Whole { get; }

    public static PushMessagesStandIn Push => (PushMessagesStandIn)App.Device.Push;

    public static string Badge => Find.Active("NoticeBadge")?.GetBelow<Label>()!.Text ?? "";

    public static string[] Titles =>
        [.. Find.Active("NotificationsNoticeGrid")!.Children.Where(card => card.Active)
            .Select(card => card.Find("Copy/Title")!.Get<Label>()!.Text)];

    public Notifications Operator => Whole.Get<Notifications>();

    public static string Text(string name) => Find.Active(name)!.Get<Label>()!.Text;

    /// <summary>Each with time for its sheet to slide.</summary>
    public static void Tap(params string[] names)
    {
        foreach (var name in names)
        {
            Hand.Tap(name);
            Hand.Wait(0.3);
        }
    }

    public static void OpenCentre()
    {
        Hand.Tap("ReferenceNotification");
        Hand.WaitFor("NotificationTab_All");
        Hand.Wait(0.4);
    }

    public void Home(string token = "")
    {
        Push.Token = token;
        Whole.Open(SceneNames.Home);
        Hand.Wait(1);
    }

    public void Tell(string category, string title, string action = Notice.Nowhere) =>
        Operator.Tell(Whole.Player, new(category, title, $"About {title}.", action));

    public void SendFromPage(JsonObject form) =>
        Whole.Backend.Ask("POST", NoticeDesk.SendPath, "", form.ToJsonString());

    public void Dispose() => Whole.Dispose();

    sealed class Line : PushLine
    {
        public override void Send(string token, PushMessage message, bool isTapped = false)
        {
            if (token != Push.Token) return;
            if (isTapped) Push.Tapped = message;
            else Push.Deliver(message);
        }
    }
}
