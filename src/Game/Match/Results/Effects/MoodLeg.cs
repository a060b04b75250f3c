namespace LudoMivel.Game;

/// <summary>The way from one pose to another. A springing one starts at full speed.</summary>
readonly record struct MoodLeg(MoodPose From, MoodPose To, float Seconds, bool Springs = false)
{
    public MoodPose At(float share)
    {
        var way = Springs ? SparkKind.SlowingDown(share) : SparkKind.Softly(share);
        return new(float.Lerp(From.Scale, To.Scale, way), float.Lerp(From.Turn, To.Turn, way), float.Lerp(From.Lift, To.Lift, way));
    }

    public MoodLeg Back => this with { From = To, To = From };
}
