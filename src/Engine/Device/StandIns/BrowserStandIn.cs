namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IBrowser"/>.</summary>
public sealed class BrowserStandIn : IBrowser
{
    public List<string> Opened { get; } = [];
    public bool Works { get; set; } = true;

    public bool Open(string address)
    {
        if (!Works || WebAddress.Parse(address) is null) return false;
        Opened.Add(address);
        return true;
    }

    public bool WriteMail(MailDraft mail)
    {
        if (Works) Opened.Add(mail.Address);
        return Works;
    }
}
