namespace LudoMivel.Game;

/// <summary>Has the fee of an interrupted search given back, and says so once the backend has confirmed it.</summary>
static class OpenEntryReturn
{
    const string Notice = "Your match did not start. Any entry fee you paid has been refunded.";
    const float Patience = 8, Pause = 5;

    public static IEnumerator Routine()
    {
        while (OpenEntry.IsAbandoned && AuthService.GetAuthToken() is not "" and var token)
        {
            var call = DirectPost.Send($"matchmaking/cancel-queue.php?{OpenEntry.Query}", HttpBody.Json("{}"), Patience,
                token);
            yield return call;
            if (!OpenEntry.IsAbandoned) yield break;
            var reply = SessionReply.Read(call);
            if (reply.IsGranted) LeftMatchHomeNotice.MarkPending(Notice);
            if (reply.IsGranted || reply.Code == "match_already_started")
            {
                OpenEntry.Close();
                LeftMatchHomeNotice.TryShowForActiveScene();
            }
            else yield return Wait.RealSeconds(Pause);
        }
    }
}
