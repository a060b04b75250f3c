namespace LudoMivel.Game;

/// <summary>The way from one pose to another. A springing one starts at full speed.</summary>
readonly record struct MoodLeg(MoodPose From, MoodPose To, float Seconds, bool Springs = false)
{
    public MoodPose At(float share)
    {
        var way = Springs ? Ease.Out(share) : Ease.InOut(share);
        return new(Between(From.Scale, To.Scale), Between(From.Turn, To.Turn), Between(From.Lift, To.Lift));

        float Between(float from, float to) => float.Lerp(from, to, way);
    }

    public MoodLeg Back => this with { From = To, To = From };
}
