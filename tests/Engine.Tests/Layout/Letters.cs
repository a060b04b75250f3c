namespace LudoMivel.Engine.Tests;

/// <summary>Stands for a text: so many letters of ten by twenty, broken where the width ends.</summary>
sealed class Letters : Component, ISized
{
    public int Count
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Layout.Mark(Node);
        }
    }

    public int Asked { get; private set; }

    public float PreferredWidth
    {
        get
        {
            Asked++;
            return Count * 10;
        }
    }

    public float PreferredHeight =>
        Count * 10 <= Box.Width ? 20 : 20 * MathF.Ceiling(Count / MathF.Floor(Box.Width / 10));
}
