using SDL;
using SkiaSharp;

namespace LudoMivel.Desktop;

/// <summary>Draws with OpenGL on a page of its own, which keeps what did not change, and copies it to the window.</summary>
sealed unsafe class OpenGlDisplay : IDisplay
{
    const uint Rgba8 = 0x8058;
    static readonly SKPaint Copy = new() { BlendMode = SKBlendMode.Src };

    readonly SDL_Window* window;
    readonly SDL_GLContextState* state;
    readonly GRContext context;
    GRBackendRenderTarget? screen;
    SKSurface? front, page;

    OpenGlDisplay(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
    }

    /// <summary>Null on a machine without a usable OpenGL. The window must have been made for it.</summary>
    public static OpenGlDisplay? Open(SDL_Window* window)
    {
        var state = SDL3.SDL_GL_CreateContext(window);
        if (state is null) return null;
        var link = GRGlInterface.Create();
        if (link is not null && GRContext.CreateGl(link) is { } context)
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
        screen = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        front = SKSurface.Create(context, screen, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        page = SKSurface.Create(context, budgeted: false, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        return page.Canvas;
    }

    public void Show()
    {
        front!.Canvas.DrawSurface(page!, 0, 0, Copy);
        context.Flush();
        SDL3.SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        Drop();
        context.Dispose();
        SDL3.SDL_GL_DestroyContext(state);
    }

    void Drop()
    {
        page?.Dispose();
        front?.Dispose();
        screen?.Dispose();
    }
}
