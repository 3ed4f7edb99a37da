using Cairnfall.Gallery;
using Cairnfall.Stage;

// Shows every model and part. By hand, or for a picture: --page fight --picture out.png --seconds 1.2 --quality 2 --size 1280x720
// A page in motion, from its last step on: --page menu-chest --burst out --every 6 --until 240
// --press Back presses one more button of the menu before the burst.
// One picture of every page, or of those whose names begin with "menu": --album out --only menu
// A few pictures of one short event in a real match: --film out --moment meteor
// A whole match, played by the robot, one picture in 150 frames: --film out --match first-fight --hero Warrior --seed 3 --every 150
// A new player's way through the menu, played by the robot: --tour out --every 60 --until 40000
// --sound out.wav also records what a film, a moment or a tour sounds like.
// --match (a map or a mode), --tier, --level, --bot and --world-perk mean what they mean for the game.
// --partner Wizard adds a second player with 5 ticks of delay; with --head-start 300 he is the host, and the film shows the late guest.
// --measure 60 prints the median time of 60 frames of a page, or of a film after --from; --time is for the scripts in bench.
try
{
    var options = GalleryOptions.Read(args);
    if (options.Album is { } album)
        return Album.Fill(options, album) ? 0 : 1;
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
catch (Exception problem) when (problem is NoScreenException or FormatException)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}
