namespace LudoMivel.Sounds;

/// <summary>One instrument of a piece. Its bars begin anew when they are fewer than the piece's.</summary>
record Line(Func<double, float[]> Play, double Gain, params string[] Bars);
