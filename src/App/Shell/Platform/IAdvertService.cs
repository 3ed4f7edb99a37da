using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

public enum AdvertNews { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, Rewarded, Hidden }

/// Shows adverts, one unit for each kind.
public interface IAdvertService
{
    /// Unit and what became of it. A rewarded advert that was watched is Rewarded and then Hidden, another one only Hidden.
    event Action<string, AdvertNews>? Told;

    void Start(string applicationKey, Action started);
    void Load(string unit);
    bool IsReady(string unit);
    void Show(string unit, string placement);
}

/// The local stand-in for adverts: a placeholder picture for three seconds.
public sealed class LocalAdvertService : IAdvertService
{
    private const int SecondsToReward = 3;

    private readonly HashSet<string> loaded = [];

    public event Action<string, AdvertNews>? Told;

    public bool IsNeverReady { get; set; }
    public bool FailsToDisplay { get; set; }

    /// The number of coming loads that fail.
    public int FailsToLoad { get; set; }

    public void Start(string applicationKey, Action started) => Reply.Later(started);

    public void Load(string unit) => Reply.Later(() =>
    {
        if (FailsToLoad > 0)
        {
            FailsToLoad--;
            Told?.Invoke(unit, AdvertNews.LoadFailed);
            return;
        }
        loaded.Add(unit);
        Told?.Invoke(unit, AdvertNews.Loaded);
    });

    public bool IsReady(string unit) => !IsNeverReady && loaded.Contains(unit);

    public void Show(string unit, string placement)
    {
        loaded.Remove(unit);
        Reply.Later(() =>
        {
            if (FailsToDisplay)
                Told?.Invoke(unit, AdvertNews.DisplayFailed);
            else
                Display(unit);
        });
    }

    private void Display(string unit)
    {
        var picture = new StandInPicture("Advert placeholder", "");
        Tween? countdown = null;
        picture.Button("Close", Palette.Red, () =>
        {
            countdown?.Kill();
            Told?.Invoke(unit, AdvertNews.Hidden);
        });
        CountDown(SecondsToReward);
        Told?.Invoke(unit, AdvertNews.Displayed);

        void CountDown(int seconds)
        {
            picture.Text = $"Your reward comes in {seconds}";
            if (seconds > 0)
            {
                countdown = Reply.Later(() => CountDown(seconds - 1), 1);
                return;
            }
            // Raised in the frame in which the picture closes: a match must not resume behind it.
            picture.Close();
            Told?.Invoke(unit, AdvertNews.Rewarded);
            Told?.Invoke(unit, AdvertNews.Hidden);
        }
    }
}
