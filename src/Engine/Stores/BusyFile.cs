namespace LudoMivel.Engine;

/// <summary>
/// A file that another program has open, such as a backup or a virus scanner. On Windows it can be neither replaced
/// nor taken meanwhile, and sometimes not read, which is soon over.
/// </summary>
static class BusyFile
{
    const int Tries = 10;

    /// <summary>Throws what the last try did.</summary>
    public static void Retry(Action use)
    {
        for (var tries = 1; ; tries++)
            try
            {
                use();
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && tries < Tries)
            {
                // Longer each time, or it stays in step with one who looks again and again.
                Thread.Sleep(2 * tries);
            }
    }
}
