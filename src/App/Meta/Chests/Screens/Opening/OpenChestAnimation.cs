using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public readonly record struct RewardAnimationData(BaseRewardView RewardView, Color Color, AudioClipData? Sfx, bool IsNew);

/// <summary>
/// Plays an opening as a list of steps, each one sequence of tweens. The rewards are already granted; this only shows them.
/// The sequences end with `owner`.
/// </summary>
public sealed partial class OpenChestAnimation(Behaviour owner, ChestRenderRig rig, Rect allContainer, Rect claimButton)
{
    private const float ChestTurn = 35;

    private readonly List<Action<Sequence>> animationSteps = [];
    private readonly Queue<RewardAnimationData> rewards = [];
    private readonly Color backgroundColor = rig.Background;
    private int currentStep = -1;
    private Sequence? currentSequence;
    private ChestView? chest;
    private ChestSounds chestSounds = null!;
    private AudioPlayerModel audioPlayerModel = null!;
    private SoundSource? chargeAudioSource;

    public event Action? OnComplete;

    /// <summary>A hero's first card has been shown. The opening waits for the next Skip.</summary>
    public event Action? OnNewCard;

    public bool CanSkip => currentStep < animationSteps.Count;

    public void SetSounds(ChestSounds sounds, AudioPlayerModel player)
    {
        chestSounds = sounds;
        audioPlayerModel = player;
    }

    public void SetChest(ChestView view)
    {
        chest = view;
        rig.ShowChest(view);
        view.Object.LocalRotation = Angles.Euler(0, ChestTurn, 0);
    }

    public void SetReward(BaseRewardView card, Color color, AudioClipData? sound, bool isNew)
    {
        card.Object.Active = false;
        rewards.Enqueue(new RewardAnimationData(card, color, sound, isNew));
    }

    public void Animate()
    {
        claimButton.Object.LocalScale = Vector3.Zero;
        if (chest is not null)
            animationSteps.AddRange(ChestFall, ChestCharge, ChestOpen);
        foreach (var reward in rewards)
        {
            animationSteps.Add(ShowCard);
            if (reward.IsNew)
                animationSteps.Add(NewCard);
        }
        if (rewards.Count > 1)
            animationSteps.Add(ShowAll);
        animationSteps.Add(ShowClaim);
        NextStep();
    }

    /// <summary>Completes the running step, which starts the next one. Returns whether steps remain.</summary>
    public bool Skip()
    {
        chargeAudioSource?.Stop();
        currentSequence?.Kill(complete: true);
        return CanSkip;
    }

    private void NextStep()
    {
        if (++currentStep >= animationSteps.Count)
        {
            currentSequence = null;
            OnComplete?.Invoke();
            return;
        }
        currentSequence = Show.Tweens.Sequence(owner).Unscaled();
        animationSteps[currentStep](currentSequence);
        currentSequence.OnDone(NextStep);
    }

    private Tween TweenBackground(Color to, float seconds)
        => Show.Tweens.Value(owner, () => rig.Background, value => rig.Background = value, to, seconds, Color.Lerp).Ease(Eases.Linear);
}
