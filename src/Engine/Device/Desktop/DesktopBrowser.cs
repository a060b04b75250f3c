using SDL;

namespace LudoMivel.Engine;

/// <summary>Opens pages in the system's browser; a link that comes back belongs to this program.</summary>
public sealed class DesktopBrowser(HostMap hosts, RunningApp app) : IBrowser
{
    public bool Open(string address)
    {
        if (WebAddress.Parse(address) is not { } page) return false;
        app.ExpectLink();
        return SDL3.SDL_OpenURL(hosts.Resolve(page).AbsoluteUri);
    }

    public bool WriteMail(MailDraft mail) => SDL3.SDL_OpenURL(mail.Address);
}
