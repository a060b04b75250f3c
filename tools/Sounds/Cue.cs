namespace LudoMivel.Sounds;

/// <summary>One file: its name, how loud its loudest moment is (0 to 1) and the recipe.</summary>
record Cue(string Name, double Peak, Func<Clip> Make);
