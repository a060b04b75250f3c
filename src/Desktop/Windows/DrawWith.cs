namespace LudoMivel.Desktop;

/// <summary>What draws the window.</summary>
enum DrawWith
{
    /// <summary>OpenGL on a graphics card, else the processor.</summary>
    Best,
    OpenGl,
    Processor,
}
