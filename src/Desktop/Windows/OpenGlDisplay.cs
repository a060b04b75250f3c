using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;

namespace LudoMivel.Desktop;

/// <summary>
/// Draws with OpenGL on a page of its own, which keeps what did not change, and copies it to the window.
/// </summary>
sealed unsafe class OpenGlDisplay : IDisplay
{
    const uint Rgba8 = 0x8058, RendererName = 0x1F01;
    static readonly string[] OnProcessor =
        ["llvmpipe", "softpipe", "swiftshader", "software", "gdi generic", "basic render"];
    static readonly string[] CardFiles = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];
    static readonly SKPaint Copy = new() { BlendMode = SKBlendMode.Src };

    readonly SDL_Window* window;
    readonly SDL_GLContextState* state;
    readonly GRContext context;
    GRBackendRenderTarget? screen;
    SKSurface? front, page;
    SKRectI phone;

    OpenGlDisplay(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
    }

    /// <summary>Linux shows its cards as files. To ask OpenGL instead takes a good part of the start.</summary>
    public static bool MayHaveCard => !OperatingSystem.IsLinux() || Array.Exists(CardFiles, Path.Exists);

    /// <summary>
    /// Null on a machine without a usable OpenGL, or when a card is asked for and there is none. The window must have
    /// been made for it.
    /// </summary>
    public static OpenGlDisplay? Open(SDL_Window* window, bool onlyOnCard)
    {
        var state = SDL3.SDL_GL_CreateContext(window);
        if (state is null) return null;
        var link = onlyOnCard && IsOnProcessor() ? null : GRGlInterface.Create();
        // With stencils Skia draws icons in a way that fails on OpenGL 2.1, which is what a Mac gives unless asked.
        var options = new GRContextOptions { AvoidStencilBuffers = true };
        if (link is not null && GRContext.CreateGl(link, options) is { } context)
        {
            SDL3.SDL_GL_SetSwapInterval(1);
            return new OpenGlDisplay(window, state, context);
        }
        SDL3.SDL_GL_DestroyContext(state);
        return null;
    }

    public SKCanvas Begin(int width, int height, out bool showsLast)
    {
        showsLast = screen is not null && (screen.Width, screen.Height) == (width, height);
        if (showsLast) return page!.Canvas;
        Drop();
        screen = new GRBackendRenderTarget(width, height, 0, 0, new GRGlFramebufferInfo(0, Rgba8));
        front = SKSurface.Create(context, screen, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        phone = PhonePlace.In(width, height).Area;
        var pixels = new SKImageInfo(phone.Width, phone.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        page = SKSurface.Create(context, budgeted: false, pixels);
        return page.Canvas;
    }

    public void Show(IReadOnlyList<SKRectI> changed)
    {
        // Each time: the window changes between several buffers.
        if (phone.Size != screen!.Size) front!.Canvas.Clear(PhonePlace.Backdrop);
        front!.Canvas.DrawSurface(page!, phone.Left, phone.Top, Copy);
        context.Flush();
        SDL3.SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        Drop();
        context.Dispose();
        SDL3.SDL_GL_DestroyContext(state);
    }

    /// <summary>An OpenGL without a card behind it is slower than drawing ourselves.</summary>
    static bool IsOnProcessor()
    {
        var ask = (delegate* unmanaged<uint, nint>)SDL3.SDL_GL_GetProcAddress("glGetString"u8);
        var name = ask is null ? null : Marshal.PtrToStringUTF8(ask(RendererName));
        return name is null || OnProcessor.Any(part => name.Contains(part, StringComparison.OrdinalIgnoreCase));
    }

    void Drop()
    {
        page?.Dispose();
        front?.Dispose();
        screen?.Dispose();
    }
}
