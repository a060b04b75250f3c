using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The scanner of a machine without a camera: it takes a code's address, or a picture of the code.</summary>
public sealed class QrScanWindow : Component, IScreenOwner
{
    string receiver = "";
    Label complaint = null!;

    public ScreenKind Screen => ScreenKind.Settings;

    /// <param name="receiver">The name of the object that hears the outcome.</param>
    public static void Start(string receiver) =>
        new Node(nameof(QrScanWindow)).Layered(CanvasOrders.ModeInfo).Add<QrScanWindow>(it => it.receiver = receiver);

    public static void Cancel(string receiver)
    {
        foreach (var window in Find.All<QrScanWindow>())
            if (window.receiver == receiver) window.Node.Hidden().Destroy();
    }

    public bool StyleText(Label text) => true;

    protected override void OnWake()
    {
        var card = Node.DialogCard();
        Node.Child("Scrim")!.Get<Button>()!.Calling(GiveUp);
        card.Prose("Title", "Scan QR code", 22, Font.Bold, White);
        card.Prose("Body", "Open a picture of the code, or paste the address that stands below it.", 14, Font.Regular,
            Muted);
        card.Item("OpenPictureButton").High(48).SlabButton("Open a picture", gold: true)
            .Calling(() => PictureFolders.Pick(Read));
        var address = card.Item("ScanAddressInput").High(48).SlabInput("Paste the address");
        address.Submitted.Add(Take);
        (complaint = card.Prose("Complaint", "", 13, Font.Regular, Red)).Node.Hidden();
        var buttons = card.Item("Buttons").High(48).Row(10);
        buttons.Item("ScanCancelButton").Share(1).SlabButton("Cancel").Calling(GiveUp);
        buttons.Item("UseAddressButton").Share(1).SlabButton("Use address").Calling(() => Take(address.Text));
        App.Back.Add(this, BackRanks.Notice, () =>
        {
            GiveUp();
            return true;
        });
    }

    protected override void OnDisable() => App.Back.Remove(this);

    void GiveUp() => Find.Deliver(receiver, nameof(LudoMivelBrowserQrScanner.OnQrError), "Scan cancelled.");

    void Take(string text)
    {
        if (text.IsBlank()) Complain("Paste the address first.");
        else Find.Deliver(receiver, nameof(LudoMivelBrowserQrScanner.OnQrResult), text.Trim());
    }

    void Read(PhotoChoice choice)
    {
        if (this == null || choice == default) return;
        if (choice.Path is null) Complain("No picture can be opened here. Paste the address.");
        else if (QrPicture.Read(choice.Path) is { } text) Take(text);
        else Complain("No QR code was found in this picture.");
    }

    void Complain(string message)
    {
        (complaint.Text, complaint.Node.Active) = (message, true);
        Find.Deliver(receiver, nameof(LudoMivelBrowserQrScanner.OnQrProgress), message);
    }
}
