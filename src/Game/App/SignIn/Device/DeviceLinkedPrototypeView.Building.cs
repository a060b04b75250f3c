using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

public sealed partial class DeviceLinkedPrototypeView
{
    static readonly Color Faint = Color.Hex("#819BB4");

    readonly List<(Label Text, float Size, float Smallest)> sizes = [];

    /// <summary>Builds it hidden, and hands its parts to the manager.</summary>
    public static DeviceLinkedPrototypeView Build(LoginManager manager, LoginPrototypeView login)
    {
        var node = manager.deviceLinkedPanel = login.Node.Filled("DeviceLinkedPrototype").Hidden();
        var view = node.Add<DeviceLinkedPrototypeView>();
        (view.manager, view.login, view.scroll) = (manager, login, node.LoginSheet(CanvasOrders.DeviceLinked));
        var content = view.scroll.Content!.Node;
        content.Item("Emblem").LoginFace(22, "#25343B", "#071C31", "#6D644B")
            .With(emblem => emblem.Item("PhoneLock").LoginSign(LoginIcon.Kind.PhoneLock, Gold));
        view.main = content.Item("AccountOptions").With(view.BuildOptions);
        view.request = content.Item("VerifiedRequest").With(view.BuildRequest).Hidden();
        return view;
    }

    void BuildOptions(Node page)
    {
        Text(page.Item("Eyebrow"), "ONE DEVICE · ONE ACCOUNT", 11, Gold, Font.SemiBold);
        manager.deviceLinkedTitleText =
            title = Text(page.Item("Headline"), ThisPhone.Headline, 24, Color.White, Font.Bold);
        manager.deviceLinkedMessageText = copy = Text(page.Item("Copy"), ThisPhone.Copy, 13, Muted);
        page.Item("LinkedAccount").LoginFace(13, "#081B2EDC", "#081B2EDC", "#405B76").With(account =>
        {
            account.Item("AccountIcon").LoginFace(11, "#122D45", "#122D45", "#48637F")
                .With(icon => icon.Item("Envelope").LoginSign(LoginIcon.Kind.Envelope, Color.Hex("#C1D3E5")));
            Text(account.Item("AccountCaption"), "LINKED GOOGLE ACCOUNT", 11, Color.Hex("#8FA8C1")).Align =
                TextAlign.Left;
            manager.linkedEmailText = linked =
                Text(account.Item("LinkedValue"), "Account details unavailable", 14, Color.White, Font.SemiBold, 10);
        });
        page.Item("InfoIcon").Add<ActivityPrototypeIcon>(icon =>
            (icon.Shows, icon.Color, icon.TakesHits) = (ActivityPrototypeIcon.Kind.Info, Gold, false));
        info = Text(page.Item("Info"), ThisPhone.Info, 12, Color.Hex("#9FB6CE"));
        linked.Align = info.Align = TextAlign.Left;
        useLinked = Action(page.Item("UseLinked"), ThisPhone.UseLinked, Emphasis.Gold, UseLinkedAccount);
        change = Action(page.Item("RequestChange"), ThisPhone.Change, Emphasis.Normal, ShowRequest);
        Action(page.Item("Support"), "I can’t access this account", Emphasis.Plain, OpenSupport);
        Text(page.Item("Fine"), "For your protection, signing in with another Google account does not replace the "
            + "existing device link.", 11, Faint);
    }

    void BuildRequest(Node page)
    {
        Text(page.Item("Eyebrow"), "VERIFIED CHANGE REQUEST", 11, Gold, Font.SemiBold);
        requestTitle = Text(page.Item("RequestHeadline"), ThisPhone.Request, 24, Color.White, Font.Bold);
        Text(page.Item("RequestCopy"), "Only the Google account verified during sign-in can be requested. Approval is "
            + "required before the existing device link changes.", 13, Muted);
        requested = Text(page.Item("RequestedAccount"), "", 13, Muted);
        manager.requestStatusText = Text(page.Item("RequestStatus"), "Checking Google verification…", 13, Muted);
        manager.requestAdminChangeButton = Action(page.Item("SubmitVerifiedRequest"), ThisPhone.Change, Emphasis.Gold);
        manager.requestAdminChangeButton.Interactable = false;
        manager.closePanelButton =
            Action(page.Item("BackToOptions"), "Back to account options", Emphasis.Normal, ShowMain);
        Text(page.Item("RequestFine"), "Your device link remains protected until the request is approved.", 11, Faint);
        manager.requestedEmailInputField = page.Item("VerifiedEmail").Hidden().Add<InputField>();
    }

    Label Text(Node node, string text, float size, Color color, Font? font = null, float smallest = 0)
    {
        var label = node.LoginText(text, font ?? Font.Regular, color);
        sizes.Add((label, size, smallest));
        return label;
    }

    Button Action(Node node, string caption, Emphasis emphasis, Action? does = null)
    {
        var button = node.LoginButton(caption, emphasis);
        sizes.Add((CaptionOf(button), 14, 10));
        if (does is not null) button.Clicked.Add(does);
        return button;
    }
}
