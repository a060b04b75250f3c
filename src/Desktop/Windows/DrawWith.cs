namespace LudoMivel.Desktop;

enum DrawWith
{
    /// <summary>OpenGL on a graphics card, else the processor.</summary>
    Best,
    OpenGl,
    Processor,
}
