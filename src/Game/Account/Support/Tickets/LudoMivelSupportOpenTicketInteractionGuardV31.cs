namespace LudoMivel.Game;

/// <summary>Owns the two buttons of the ticket form, and locks them while a ticket is on its way.</summary>
[Single]
public sealed class LudoMivelSupportOpenTicketInteractionGuardV31 : Component
{
    const string SubmitButtonName = "SupportOpenTicketSubmitButton";

    protected override void OnWake()
    {
        var backend = Get<LudoMivelAAASupportPanelBackendBinder>()!;
        Node.BindAll(PickScreenshot, LudoMivelSupportScreenshotSelection.AttachButtonName);
        Node.BindAll(Get<LudoMivelAAASupportPanelController>()!.SubmitTicket, SubmitButtonName);
        backend.StateChanged += () =>
        {
            foreach (var name in (string[])[SubmitButtonName, LudoMivelSupportScreenshotSelection.AttachButtonName])
                Node.FindBelow(name)?.Get<Button>()?.Interactable = !backend.IsTicketBusy;
        };
    }

    void PickScreenshot() => Node.GetOrAdd<LudoMivelSupportScreenshotSelection>().Pick(HomeLobby.Tell);
}
