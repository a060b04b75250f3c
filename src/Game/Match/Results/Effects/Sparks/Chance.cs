namespace LudoMivel.Game;

/// <summary>Draws that only the eye can tell.</summary>
static class Chance
{
    public static float Between(float from, float to) => float.Lerp(from, to, Random.Shared.NextSingle());
}
