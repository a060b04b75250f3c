namespace LudoMivel.Engine;

/// <summary>The player's own web browser.</summary>
public interface IBrowser
{
    /// <summary>Opens an http or https address. False when it is another kind or no browser answers.</summary>
    bool Open(string address);

    /// <summary>False when no mail program answers.</summary>
    bool WriteMail(MailDraft mail);
}
