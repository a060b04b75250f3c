namespace LudoMivel.Engine;

/// <summary>A letter for the player's own mail program to finish.</summary>
public sealed record MailDraft(string To, string Subject, string Body)
{
    public string Address => $"mailto:{Uri.EscapeDataString(To).Replace("%40", "@")}"
        + $"?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(Body)}";
}
