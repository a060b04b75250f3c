/*
 * Drives the browsing of a page view. Go, Retry and Back each make a Trip, and Travel decides
 * whether it leads to the app's own links, the system browser, a native screen or the line. An
 * answer comes back through Arrive, which ends in Redirect (and so in Travel again),
 * HandToBrowser, Fail or Show. At most one trip is under way. The stack behind grows only in Show,
 * so a trip that fails adds no step for Back.
 */
namespace LudoMivel.Game;

/// <summary>Decides where each address leads, follows redirects and knows the way back.</summary>
/// <remarks>A form is sent when the player sends it and never again: Back and Retry only read.</remarks>
sealed class PageBrowser(PageLine line, IPageWindow window)
{
    const int MostRedirects = 10;

    readonly Stack<Place> behind = new();
    /// <summary>
    /// here is null until a page has been shown, and again once Back has set off or a redirected
    /// form has failed. retry is set only by Fail.
    /// </summary>
    Place? here, retry;
    (HttpCall Call, Trip Trip)? underWay;
    /// <summary>
    /// While true, a trouble covers the page in here, so Back reads that page again instead of
    /// taking one from the stack.
    /// </summary>
    bool isInTrouble;

    sealed record Place(Uri Address, PageMemory? Memory = null);

    /// <param name="From">The page that Back shall lead to from there.</param>
    /// <param name="IsSending">A form went out on this trip.</param>
    sealed record Trip(PageRequest Request, Place? From = null, PageMemory? Memory = null, bool IsSending = false,
        int Redirects = 0);

    public bool CanGoBack => behind.Count > 0 || isInTrouble && here is not null;

    public void Go(PageRequest request)
    {
        // A form under way is not given up for another address, as its outcome would then be lost.
        if (underWay is { Trip.IsSending: true }) return;
        if (here is not null) here = here with { Memory = window.Remember() };
        var isSending = request.Form is not null;
        // A null From keeps Show from pushing. From /a, a plain request for /b puts /a behind; one
        // for /a again, or a form, takes the place of /a.
        var replaces = isSending || request.Address == here?.Address;
        Travel(new(request, replaces ? null : here, IsSending: isSending));
    }

    public void Retry()
    {
        if (retry is null) return;
        // The request is made anew without a form. If a form got no answer, this reads the page
        // that held it.
        Travel(new(new(retry.Address), retry.Address == here?.Address ? null : here, retry.Memory));
    }

    /// <summary>False when there is nothing to go back to.</summary>
    public bool Back()
    {
        // The answer to a form may tell of money; it is waited for.
        if (underWay is { Trip.IsSending: true }) return true;
        // The old page still stands, so Back only calls off the trip.
        if (underWay is not null && here is not null && !isInTrouble)
        {
            Stop();
            window.Stay();
            return true;
        }
        if (!CanGoBack) return false;
        var place = isInTrouble && here is not null ? here : behind.Pop();
        // With here cleared, a failure of this trip leaves Back the stack alone, and a later Retry
        // pushes nothing.
        here = null;
        Travel(new(new(place.Address), Memory: place.Memory));
        return true;
    }

    public void Stop()
    {
        // underWay is emptied before the abort, so an answer raised by the abort itself would find
        // no trip in Arrive.
        var call = underWay?.Call;
        underWay = null;
        call?.Abort();
    }

    void Travel(Trip trip)
    {
        Stop();
        var address = trip.Request.Address;
        // Redirects pass here too, so each hop meets the same checks. The app's own scheme comes
        // first because Reaches accepts https only.
        if (address.Scheme == LudoMivelWebViewDeepLinkRouter.Scheme)
        {
            window.Close();
            App.Device.Links.Follow(address.AbsoluteUri);
        }
        else if (!line.Reaches(address))
        {
            // A plain request to a foreign https host goes to the browser; a form to that host, or
            // an http address, is forbidden.
            if (address.Scheme == Uri.UriSchemeHttps && trip.Request.Form is null) HandToBrowser(trip);
            else Fail(trip, PageTrouble.Forbidden);
        }
        else if (NativePages.TryOpen(address)) window.Close();
        else
        {
            window.ShowLoading(address);
            underWay = (line.Send(trip.Request, "text/html", PageReader.MostBytes, Arrive), trip);
        }
    }

    void Arrive(HttpCall call)
    {
        // A call that has been replaced may still answer; its answer is dropped.
        if (underWay is not var (awaited, trip) || awaited != call) return;
        underWay = null;
        if (call.Error == "Reply too large" || PageReader.IsTooLarge(call.Content)) Fail(trip, PageTrouble.TooLarge);
        else if (call.Outcome == HttpOutcome.NoAnswer)
            Fail(trip, trip.IsSending ? PageTrouble.Unconfirmed : PageTrouble.Offline);
        else if (call.Status is 301 or 302 or 303 or 307 or 308) Redirect(trip, call);
        else if (Read(call, trip.Request.Address) is not { } page)
            Fail(trip, trip.IsSending ? PageTrouble.Unconfirmed : PageTrouble.OfStatus(call.Status));
        else if (page.NeedsBrowser && trip.Request.Form is null) HandToBrowser(trip);
        else if (page.Blocks.Count == 0) Fail(trip, PageTrouble.OfStatus(call.Status));
        // A form that was refused and not offered again stays within reach of Back, unless it is gone for good.
        else if (trip.IsSending && !call.Success && call.Status != 410 && page.Forms.Count == 0)
            Show(trip with { From = here }, page);
        else Show(trip, page);
    }

    static PageDocument? Read(HttpCall call, Uri address) =>
        call.Header("Content-Type").Word().StartsWith("text/html") ? PageReader.Read(call.Text, address) : null;

    void Redirect(Trip trip, HttpCall call)
    {
        // The count starts at 0, so ten redirects are followed and the eleventh fails. After 301
        // to 303 the form is dropped and the next address is only read; 307 and 308 carry it
        // along. IsSending stays set either way, so a lost answer still counts as Unconfirmed.
        if (trip.Redirects == MostRedirects) Fail(trip, PageTrouble.Loop);
        else if (call.Header("Location") is not { } to || !Uri.TryCreate(trip.Request.Address, to, out var next))
            Fail(trip, PageTrouble.Unreadable);
        else
            Travel(trip with
            {
                Request = new(next, call.Status >= 307 ? trip.Request.Form : null),
                Redirects = trip.Redirects + 1,
            });
    }

    void Show(Trip trip, PageDocument page)
    {
        if (trip.From is not null) behind.Push(trip.From);
        (here, isInTrouble) = (new(Readable(trip)), false);
        window.Show(page, trip.Memory);
    }

    void HandToBrowser(Trip trip)
    {
        var address = trip.Request.Address.AbsoluteUri;
        if (!App.Device.Browser.Open(address))
        {
            Fail(trip, PageTrouble.NoBrowser);
            return;
        }
        Log.Info($"[PageView] {PageAddress.ForLog(address)} went to the system browser.");
        LudoMivelInAppWebView.ShowOpeningToast("Opened in your browser.");
        // Without an untroubled page to return to, or after a form, the window has no more use.
        if (here is null || isInTrouble || trip.IsSending) window.Close();
        else window.Stay();
    }

    void Fail(Trip trip, PageTrouble trouble)
    {
        Log.Warning($"[PageView] {trouble.Title}: {PageAddress.ForLog(trip.Request.Address.AbsoluteUri)}");
        (retry, isInTrouble) = (trip.Request.Form is null ? new(trip.Request.Address, trip.Memory) : here, true);
        // This holds when a form was redirected and the next address failed: the form's page is
        // given up, so Back does not return to it.
        if (trip.IsSending && retry != here) here = null;
        window.Show(trouble);
    }

    /// <summary>The address under which the page can be read again; for the answer to a form, the form's own.</summary>
    Uri Readable(Trip trip) => trip.Request.Form is null || here is null ? trip.Request.Address : here.Address;
}
