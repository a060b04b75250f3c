namespace LudoMivel.Game;

/// <summary>Runs the named steps of a panel's build. Only a critical step that fails ends the build.</summary>
public sealed class PolishRunner(string tag)
{
    public void RunPolishStep(string name, Action step, bool isCritical = false)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            var cause = $"{error.GetType().Name}: {error.Message}";
            if (!isCritical)
            {
                Log.Warning($"[{tag}] Step '{name}' failed — continuing. {cause}");
                return;
            }
            Log.Error($"[{tag}] Critical step '{name}' failed — aborting polish (hierarchy would be incomplete). "
                + $"{cause}\n{error.StackTrace}");
            throw;
        }
    }
}
