namespace Quarv.Content;

/// <summary>What lies over what, from back to front: each canvas of the game takes its order from here.</summary>
static class Depth
{
    public const int Names = -10, Road = 0, Talk = 1, Photo = 2, Place = 3, Mode = 5, Start = 8, Menu = 10, Page = 20, Show = 400, Question = 500, Notice = 510,
        ModeCover = 800, Loading = 900, Film = 950, Developer = 990;
}
