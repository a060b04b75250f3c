namespace LudoMivel.Game;

/// <summary>What a signed-out player writes to support, as it is sent.</summary>
public sealed record PublicLoginSupportPayload(
    string email, string issue_type, string message, string app = "ludomivel", string platform = "android");
