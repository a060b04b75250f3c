namespace LudoMivel.Engine;

/// <summary>Of several answers the highest in priority counts, among equals the largest; −1 is none.</summary>
struct Opinion
{
    int priority;
    bool heard;

    public float Value { get; private set; }

    public void Hear(float answer, int from)
    {
        if (!(answer >= 0)) return;
        if (heard && (from < priority || (from == priority && answer <= Value))) return;
        (Value, priority, heard) = (answer, from, true);
    }
}
