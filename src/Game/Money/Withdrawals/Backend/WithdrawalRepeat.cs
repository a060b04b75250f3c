namespace LudoMivel.Game;

/// <summary>
/// Sends a quoted withdrawal until it is answered; the backend books a quote once. A player who was told "failed"
/// instead would ask for a new quote, and be paid out twice.
/// </summary>
static class WithdrawalRepeat
{
    public const string InDoubt = "No answer yet. We are checking your withdrawal, and it will not be sent twice.";

    const float Pause = 4;

    public static void Send(LudoMivelBackendClient line, string path, string body, Action<string> waiting,
        Action<LudoMivelBackendResult> answered)
    {
        var user = LudoMivelSession.UserId;
        Post(isFirst: true);

        void Post(bool isFirst) => line.PostJson(path, body, result =>
        {
            if (result.StatusCode is >= 400 and < 500 and not 408 || ReplyRow.Of(result.Body).Exists) answered(result);
            else if (line != null)
            {
                if (isFirst) waiting(InDoubt);
                line.Run(PostAgain(result));
            }
        });

        IEnumerator PostAgain(LudoMivelBackendResult last)
        {
            yield return Wait.RealSeconds(Pause);
            if (LudoMivelSession.UserId == user) Post(isFirst: false);
            else answered(last);
        }
    }
}
