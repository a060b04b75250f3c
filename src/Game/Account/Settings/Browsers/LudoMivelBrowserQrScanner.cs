namespace LudoMivel.Game;

/// <summary>Runs one scan at a time, and takes from it nothing but the code of a browser link.</summary>
/// <remarks>The scanner answers by this object's name, so a new name cuts off an old scan.</remarks>
public sealed class LudoMivelBrowserQrScanner : Component
{
    public const string LinkPath = "/play/link-game/";

    const string ReceiverName = "LMBrowserQrReceiver";
    const float TimeoutSeconds = 95;

    Action<string>? onCode, onError;
    bool scanning;
    double started;
    PageWait? wait;

    /// <summary>What stands before the code in a QR code.</summary>
    public static string ScanAddress(Sites sites) => $"https://{sites.web}{LinkPath}scan/#code=";

    public static bool TryReadCode(string? raw, out string code)
    {
        var start = ScanAddress(Sites.Current);
        code = raw is { Length: <= 160 } && raw.StartsWith(start, StringComparison.Ordinal) ? raw[start.Length..] : "";
        return LudoMivelBrowserLinkClientV6.ValidCode(code);
    }

    /// <param name="onError">Hears every other outcome, and progress, in words for the player.</param>
    public static void Scan(Action<string> onCode, Action<string> onError)
    {
        var receiver = Resident.Ensure<LudoMivelBrowserQrScanner>(ReceiverName);
        if (receiver.scanning) onError("A QR scan is already open.");
        else if (!LudoMivelBrowserLinkClientV6.IsAvailable)
            onError("Scanner unavailable. Resolve Android dependencies and rebuild, or enter the code manually.");
        else
        {
            receiver.Node.Name = $"{ReceiverName}_{Guid.NewGuid():N}";
            (receiver.onCode, receiver.onError) = (onCode, onError);
            (receiver.scanning, receiver.started, receiver.wait) = (true, App.Clock.RealTime, PageWait.Begin());
            QrScanWindow.Start(receiver.Node.Name);
        }
    }

    public static void Cancel() => Find.First<LudoMivelBrowserQrScanner>()?.OnQrError("Scan cancelled.");

    public void OnQrResult(string raw)
    {
        if (!TryReadCode(raw, out var code))
        {
            OnQrError($"This is not a LudoMivel browser-link QR code. Scan the QR on {Sites.Current.web}{LinkPath}.");
            return;
        }
        var take = onCode;
        Reset();
        take?.Invoke(code);
    }

    public void OnQrError(string message)
    {
        var tell = onError;
        Reset();
        tell?.Invoke(message);
    }

    public void OnQrProgress(string message) => onError?.Invoke(message);

    protected override void OnUpdate()
    {
        if (!scanning) return;
        if (wait!.IsGivenUp) Cancel();
        else if (App.Clock.RealTime - started > TimeoutSeconds)
            OnQrError("Scanner timed out. Try again or enter the code manually.");
    }

    void Reset()
    {
        (scanning, onCode, onError) = (false, null, null);
        QrScanWindow.Cancel(Node.Name);
        Node.Name = $"LMBrowserQrIdle_{Guid.NewGuid():N}";
    }
}
