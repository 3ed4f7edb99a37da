/*
 * Reads the options and runs a single mode, the first that applies: help, album, timings, a staged
 * moment, a tour, a film or a visit to the pages. The order of the tests matters, since a moment
 * also needs Film and would otherwise be taken for a plain film. Exit code 0 means success, 1 a
 * failed album or film, and 2 a problem reported below; a visit returns its own code.
 */
using Cairnfall.Gallery;
using Cairnfall.Stage;

try
{
    var options = GalleryOptions.Read(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(GalleryOptions.Help);
        return 0;
    }
    if (options.Album is { } album)
        return Album.Fill(options, album) ? 0 : 1;
    // These are disposed in reverse order on every return below, so the recording writes its sound
    // file while the window and the show still exist.
    using var show = new Show();
    using var window = new DesktopWindow(show, options.Window);
    using var recording = options.Sound is { } file ? new Recording(show, file) : null;
    Show.Quality.Level = options.Quality;
    if (options.Time is not null)
    {
        Timings.Run(options, show, window);
        return 0;
    }
    if (options is { Film: not null, Moment: not null })
    {
        new Shoot(options, show, window).Play();
        return 0;
    }
    if (options.Tour is { } tour)
    {
        new Tour(options, show, window).Follow(tour);
        return 0;
    }
    if (options.Film is not null)
        return new Film(options, show, window).Shoot() ? 0 : 1;
    (PlacesPage.Along, PlacesPage.World, PlacesPage.Layout) = (options.Along, options.World, options.Layout);
    var visit = new Visit(options);
    return options.IsByHand ? visit.Walk(show) : visit.Photograph(show, window);
}
catch (Exception problem) when (problem is NoScreenException or FormatException or Cairnfall.Engine.ContentException)
{
    // Only the three exception types in the filter end as a short message; others, such as the
    // TimeoutException of Shoot, pass through.
    Console.Error.WriteLine(problem.Message);
    return 2;
}
