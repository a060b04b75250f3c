namespace LudoMivel.Game;

/// <summary>The answer to a withdrawal that was sent without a confirmation page.</summary>
public sealed record LudoMivelAAAWithdrawSubmitResponse(
    bool success, string? request_ref, string? requestRef, LudoMivelAAAWithdrawSubmitResponse.Payload? withdrawal)
{
    public sealed record Payload(string? request_ref, string? requestRef);

    public string Reference() =>
        Words.FirstNonEmpty(request_ref, requestRef, withdrawal?.request_ref, withdrawal?.requestRef);
}
