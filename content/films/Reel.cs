using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Chooses the next film: a car that the player doesn't have, a city that he hasn't seen, or something that one can do.</summary>
static class Reel
{
    const string Seen = "CitiesSeen";

    /// <summary>What is not for sale costs more.</summary>
    const int Dearest = 100_000_000;

    static int next = Random.Shared.Next(3);

    static readonly Dictionary<string, int> shown = [];

    static Database Save => Database.Instance;

    static string[] CitiesSeen => Prefstore.GetString(Seen).Split('|', StringSplitOptions.RemoveEmptyEntries);

    public static void AddTo(SceneObject home)
    {
        home.Add(new AdnexoManager { Projector = (pays, ended) => FilmScreen.Show(home, Next(), pays, ended) });
        home.Add(new Travels());
    }

    /// <summary>By turns one of each kind.</summary>
    public static ShortFilm Next() => (next++ % 3) switch
    {
        0 => OfCar(),
        1 => OfCity(),
        _ => Rarest(RoadFilms.All.Select(film => (film.Title.Key, film))),
    };

    static ShortFilm OfCar()
    {
        string[] wanted = [.. GameConfigs.Cars.Where(car => !Save.CarControl(car) && CarIsSpecial.Of(car) is null && CarInfoUIManager.PriceOf(car).Amount < Dearest)];
        return wanted.Length == 0 ? OfCity() : CarFilm.Of(CarList.Find(wanted[Random.Shared.Next(wanted.Length)]));
    }

    static ShortFilm OfCity()
    {
        string[] seen = CitiesSeen;
        var cities = MapCatalogue.Scenes.Where(map => map.Features.HasFlag(MapFeatures.City) || map.World == "desert").ToLookup(map => seen.Contains(map.Title));
        return Rarest((cities[false].Any() ? cities[false] : cities[true]).Select(map => (map.Name, CityFilm.Of(map))));
    }

    /// <summary>One that ran least often since the game began.</summary>
    static ShortFilm Rarest(IEnumerable<(string Key, ShortFilm Film)> films)
    {
        var (key, film) = films.Shuffle().MinBy(film => shown.GetValueOrDefault(film.Key));
        shown[key] = shown.GetValueOrDefault(key) + 1;
        return film;
    }

    /// <summary>Notes where he has driven: he may want to see something else.</summary>
    sealed class Travels : Component
    {
        protected override void OnEnabled() => Scenes.Opened += Note;
        protected override void OnDisabled() => Scenes.Opened -= Note;

        static void Note(Scene scene, LoadMode mode)
        {
            if (MapCatalogue.Scenes.FirstOrDefault(map => map.Name == scene.Name) is { } city && !CitiesSeen.Contains(city.Title))
                Prefstore.SetString(Seen, string.Join('|', [.. CitiesSeen, city.Title]));
        }
    }
}
