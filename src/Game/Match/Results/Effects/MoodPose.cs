namespace LudoMivel.Game;

/// <summary>How a symbol stands: times its own size, turned by degrees, lifted by units.</summary>
readonly record struct MoodPose(float Scale, float Turn = 0, float Lift = 0);
