/*
 * Runs the screen that reviews a typed or scanned code, approves or denies it, and lists the
 * linked browsers with a button to disconnect each. Requests start in Begin, which allows one at a
 * time, except for the list fetched after an approval. WhileCurrent wraps the callbacks, so an
 * answer counts only while the screen is open and generation is unchanged. ShowInspection stores
 * the reviewed code and name, and approval and denial work only while that code matches the field.
 */
using static LudoMivel.Game.LudoMivelBrowserLinkClientV6;

namespace LudoMivel.Game;

/// <summary>
/// The screen on which a browser is approved, denied or disconnected. A scan only fills in the code: nothing is
/// granted until the player has seen the browser's name and approved it.
/// </summary>
[Single]
public sealed partial class LudoMivelLinkedBrowsersPreview : Component
{
    const string NotConfigured = "Android linking service is not configured yet.";
    /// <summary>
    /// Longer than the 12 seconds given to the HTTP request, so the request's own timeout should
    /// normally answer first.
    /// </summary>
    const float TimeoutSeconds = 16;

    /// <summary>Without one the screen builds itself, and fills in what follows.</summary>
    [MayBeEmpty] public Node? overlay;

    [MayBeEmpty] public SettingsPrototypeLayout? prototype;
    public TextGraphic feedback = null!, reviewDetails = null!, connectionStatus = null!;
    public InputField browserCode = null!;
    public Node sessionRows = null!, decisionPanel = null!;
    public ScrollView mainScroll = null!;

    /// <summary>Close, help, scan, review, approve, deny and refresh.</summary>
    [MayBeEmpty] public Button[] authoredActions = [];

    /// <summary>
    /// Set together by ShowInspection and emptied by ClearInspection; an empty code means that
    /// nothing is under review.
    /// </summary>
    string inspectedLabel = "", inspectedCode = "";
    bool busy;
    double requestStarted;
    /// <summary>
    /// Raised by Close and by the timeout to disown the callbacks handed out before.
    /// </summary>
    int generation;

    public bool IsOpen => overlay.OrNull() is { IsActive: true };

    LudoMivelBrowserLinkClientV6 Connector => Node.GetOrAdd<LudoMivelBrowserLinkClientV6>();

    /// <summary>
    /// Compares with the field itself, so an old review does not count even if the text changed
    /// without a Changed event.
    /// </summary>
    bool IsInspected => inspectedCode != "" && inspectedCode == Normalize(browserCode.Text);

    public void Open()
    {
        // Must come first: for a panel without a screen, BuildScreen fills in the fields used
        // below.
        overlay = overlay.OrNull() ?? BuildScreen();
        overlay.ShowOnTop();
        browserCode.SetSilently("");
        ClearInspection();
        mainScroll.ToTop();
        // Stays on show, since RefreshBrowsers sends nothing while linking is unavailable.
        if (!IsAvailable) connectionStatus.Text = "SERVICE UNAVAILABLE";
        RefreshBrowsers();
    }

    public void Close()
    {
        if (overlay == null) return;
        // Raised before Cancel, which calls the scan's error callback at once; otherwise "Scan
        // cancelled." would be written to the closing screen.
        generation++;
        LudoMivelBrowserQrScanner.Cancel();
        (busy, overlay.Active) = (false, false);
        ClearInspection();
    }

    public void ShowHelp() =>
        SetMessage("Scan or enter a code, review the browser, then approve. Scanning alone never grants access.");

    public void ScanQr()
    {
        if (busy) SetMessage("Wait for the current request to finish.");
        else if (!IsAvailable) SetMessage("QR scanning is only available on a configured Android device.");
        else
        {
            SetMessage("Point your camera at the QR on the linking website.");
            // A scan does not set busy, so ReviewCode can start its request as soon as the code
            // arrives.
            LudoMivelBrowserQrScanner.Scan(WhileCurrent<string>(code =>
            {
                browserCode.Text = code;
                ReviewCode();
            }), WhileCurrent<string>(SetMessage));
        }
    }

    public void ReviewCode()
    {
        var code = Normalize(browserCode.Text);
        // Begin is asked before the old review is cleared, so a tap during another request leaves
        // that review alone. A code such as "ABC" is refused within Inspect, and its callback
        // frees busy again before this method returns.
        if (code == "") SetMessage("Enter a pairing code first.");
        else if (Begin(reply => ShowInspection(code, reply)) is { } done)
        {
            ClearInspection();
            Connector.Inspect(code, done);
        }
    }

    public void ApproveInspected()
    {
        // Sends the stored code and name, so what is approved is what the player was shown.
        if (!IsInspected) SetMessage("Review this code and browser name first.");
        else if (Begin(Approved) is { } done) Connector.Approve(inspectedCode, inspectedLabel, done);
    }

    public void DenyCode()
    {
        // Success needs both ok and denied. Either way Decided drops the review, so another try
        // starts with a new one.
        if (!IsInspected) SetMessage("Review this request first.");
        else if (Begin(reply => Decided(
            reply.ok && reply.denied ? "Request denied." : reply.error.Or("Denial failed.")))
            is { } done) Connector.Deny(inspectedCode, done);
    }

    public void RefreshBrowsers()
    {
        if (Begin(ShowSessions) is { } done) Connector.List(done);
    }

    public void RevokeBrowser(long id)
    {
        if (Begin(Revoked) is { } done) Connector.Revoke(id, done);
    }

    public void SetMessage(string text)
    {
        (feedback.Text, feedback.Node.Active) = (text, text != "");
        if (!IsOpen || text == "") return;
        // The new text may change the heights, so the layout is rebuilt before the message is
        // scrolled into view.
        Layout.Rebuild(mainScroll.Content!);
        if (feedback.Node.IsBelow(mainScroll.Node)) mainScroll.Reveal(feedback.Box, 12);
    }

    protected override void OnWake()
    {
        Action[] actions = [Close, ShowHelp, ScanQr, ReviewCode, ApproveInspected, DenyCode, RefreshBrowsers];
        // Buttons and actions are paired by position, so their orders must match. With any other
        // count nothing is wired here, not even the Changed handler, which BuildScreen adds for a
        // screen it builds.
        if (authoredActions.Length != actions.Length) return;
        foreach (var (button, action) in authoredActions.Zip(actions)) button.Calling(action);
        browserCode.Changed.Add(_ => ClearInspection());
    }

    protected override void OnLateUpdate()
    {
        if (!IsOpen) return;
        prototype?.Apply();
        if (!busy || App.Clock.UnscaledTime - requestStarted < TimeoutSeconds) return;
        (busy, connectionStatus.Text) = (false, "CONNECTION TIMED OUT");
        // Without this a late answer would clear busy while a newer request is running.
        generation++;
        SetMessage("Request timed out. Tap Refresh Browsers to retry.");
    }

    protected override void OnDestroy() => overlay.OrNull()?.Destroy();

    /// <summary>Drops what arrives after the screen was closed, or after its request timed out.</summary>
    Action<T> WhileCurrent<T>(Action<T> hear)
    {
        // Taken when the callback is made: one made at generation 4 is dropped at 5, even if the
        // screen has been opened again by then.
        var asked = generation;
        return news =>
        {
            if (this != null && IsOpen && asked == generation) hear(news);
        };
    }

    /// <summary>One request at a time: answers the callback for this one, or none when it must not be sent.</summary>
    Action<Reply>? Begin(Action<Reply> hear)
    {
        // A tap while busy is ignored and leaves the message as it is.
        if (busy) return null;
        SetMessage(IsAvailable ? "Please wait…" : NotConfigured);
        if (!IsAvailable) return null;
        (busy, requestStarted) = (true, App.Clock.UnscaledTime);
        return WhileCurrent<Reply>(reply =>
        {
            // Freed before hear runs, so that hear can start the next request, as Revoked does.
            busy = false;
            hear(reply);
        });
    }

    void ClearInspection() => (inspectedCode, inspectedLabel, decisionPanel.Active) = ("", "", false);

    void Decided(string message)
    {
        ClearInspection();
        SetMessage(message);
    }

    /// <summary>
    /// The list after an approval goes around Begin, which would replace the words with "Please
    /// wait…". It uses ShowLinked for the same reason, since ShowSessions writes a message of its
    /// own.
    /// </summary>
    void Approved(Reply reply)
    {
        Decided(reply.ok
            ? "Approved. Return to your browser to finish linking."
            : reply.error.Or("Approval failed."));
        // The words stay, whatever becomes of the list.
        if (reply.ok) Connector.List(WhileCurrent<Reply>(list =>
        {
            if (list.ok) ShowLinked(list);
        }));
    }

    void Revoked(Reply reply)
    {
        // The list is fetched anew, so the rows show what the server now holds.
        if (reply.ok && reply.revoked) RefreshBrowsers();
        else SetMessage(reply.error.Or("Could not disconnect browser."));
    }

    void ShowInspection(string code, Reply reply)
    {
        // The code is the one that was sent; the field may have been edited while the request ran.
        if (code != Normalize(browserCode.Text)) SetMessage("Code changed. Review it again.");
        else if (!reply.ok || reply.browser_label == "")
            SetMessage(reply.error.Or("Unable to inspect pairing request."));
        else
        {
            (inspectedCode, inspectedLabel, decisionPanel.Active) = (code, reply.browser_label, true);
            reviewDetails.Text = reply.scope == "full_game_v1"
                ? $"FULL GAME: {inspectedLabel}\nAllows browser game modes, profile and balance viewing. "
                    + "Manage deposits and withdrawals in Android. Approve only a browser you control."
                : $"MR MIVEL IDENTITY: {inspectedLabel}\n"
                    + "Identity access only. Approve only if you recognize this browser.";
            SetMessage("Review the browser details before approving.");
            // Comes last, because SetMessage may itself scroll to the feedback line.
            ScrollToDecision();
        }
    }

    void ScrollToDecision()
    {
        var content = mainScroll.Content!;
        var beyond = content.Height - mainScroll.Viewport!.Height;
        var down = content.Rect.Max.Y - decisionPanel.Box.BoundsIn(content).Max.Y;
        // Position 1 is the top and 0 the bottom. With content 2000 high, a viewport of 800 and
        // the panel 600 down, 600 / 1200 gives 0.5; a panel 1500 down is clamped to 0. Content
        // that fits stays at 1, which also avoids dividing by zero.
        mainScroll.VerticalPosition = beyond > 0 ? 1 - Math.Clamp(down / beyond, 0, 1) : 1;
    }

    void ShowSessions(Reply reply)
    {
        if (!reply.ok)
        {
            // Rows from an earlier list stay in place on a failure.
            connectionStatus.Text = "CONNECTION UNAVAILABLE";
            SetMessage(reply.error.Or("Could not fetch browser sessions."));
            return;
        }
        ShowLinked(reply);
        SetMessage("Browser list updated.");
    }

    void ShowLinked(Reply reply)
    {
        sessionRows.DropRows("");
        // A missing list counts as empty, OfType drops null entries, and sessions with a
        // revocation date are left out.
        var linked = (reply.sessions ?? []).OfType<BrowserSession>().Where(it => it.revoked_at == "").ToList();
        foreach (var session in linked)
        {
            sessionRows.TextLine(session.label.Or("Browser"), 25, 42, AppVisualPalette.Text, bold: true)
                .Verbatim = true;
            sessionRows.TextLine("Expires: " + session.expires_at, 19, 34, AppVisualPalette.Muted, bold: true);
            // Each pass has its own session variable, so each button disconnects its own row's
            // browser.
            sessionRows.LineButton("Disconnect this browser", 22, 64, () => RevokeBrowser(session.id));
        }
        if (linked.Count == 0) sessionRows.TextLine("No browsers linked yet.", 23, 48, AppVisualPalette.Muted,
            bold: true);
        // Counts the rows shown: of three sessions sent with one revoked, it says 2.
        connectionStatus.Text = linked.Count == 0 ? "READY TO LINK" : $"CONNECTED · {linked.Count} LINKED";
    }
}
