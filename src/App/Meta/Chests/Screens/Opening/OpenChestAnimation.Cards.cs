using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

// The steps of the cards. Times are in seconds from the start of the step.
public sealed partial class OpenChestAnimation
{
    /// <summary>A card that is shown alone is this much larger than in the final rows.</summary>
    private const float SingleScale = 1.76f;
    private const float ThrowFrom = -1000, ThrowSeconds = 0.4f, SpinDegrees = 720, GrowSeconds = 0.2f, CardsApart = 0.1f;
    private const int MostInRow = 5;

    /// <summary>Seconds in which the chest or the previous card leaves, while the next card is thrown.</summary>
    private const float LeaveSeconds = 0.24f;
    private static readonly Vector2 left = new(-1500, 160);

    /// <summary>In seconds: a wait that only a skip ends.</summary>
    private const float UntilSkipped = 100_000_000;

    private BaseRewardView? currentReward;

    /// <summary>Moves the shown reward to the end of the queue, which is therefore in its first order again after the last card.</summary>
    private void ShowCard(Sequence step)
    {
        var last = currentReward;
        var reward = rewards.Dequeue();
        rewards.Enqueue(reward);
        var card = currentReward = reward.RewardView;
        card.Object.Active = true;
        var comesFromChest = last is null && chest is not null;
        card.Object.LocalScale = new Vector3(comesFromChest ? 0.2f : SingleScale);
        card.Rect.AnchoredPosition = new Vector2(0, comesFromChest ? ChestRenderRig.MouthY : ThrowFrom);
        card.Spin = SpinDegrees;
        rig.RewardParticles.Clear();
        step.Insert(0, card.Rect.TweenAnchored(Vector2.Zero, ThrowSeconds).Ease(Eases.OutBack))
            .Join(Show.Tweens.Value(card, () => card.Spin, value => card.Spin = value, 0, ThrowSeconds)
                .OnStart(() => audioPlayerModel.PlaySfxWithVariablePitch(chestSounds.CardThrow, 1 + Show.Chance.Float(-0.1f, 0.1f)))
                .OnDone(() => Reveal(reward)))
            .Append(card.Object.PunchScale(new Vector3(-0.4f), 0.15f))
            .Insert(0.45, TweenBackground(Color.White, 0.05f))
            .Insert(0.5, TweenBackground(reward.Color, 0.5f))
            .Insert(2, TweenBackground(backgroundColor, 0.05f));
        if (comesFromChest)
            step.Insert(0, card.Object.TweenScale(SingleScale, LeaveSeconds).Ease(Eases.OutQuad));
        rig.SendChestAway(step, LeaveSeconds);
        if (last is not null)
            step.Insert(0, last.Rect.TweenAnchored(left, LeaveSeconds).Ease(Eases.InQuad).OnDone(() => last.Object.Active = false));
    }

    private void Reveal(RewardAnimationData reward)
    {
        if (reward.Sfx is { } sound)
            audioPlayerModel.PlaySfx(sound);
        reward.RewardView.Reveal();
        rig.RewardParticles.Colors = [Color.White, Color.Lerp(reward.Color, Color.White, 0.3f), Palette.Golden];
        rig.RewardParticles.Burst(44);
    }

    private void NewCard(Sequence step)
    {
        step.Interval(UntilSkipped);
        OnNewCard?.Invoke();
    }

    /// <summary>The last card shrinks to its place in the rows, and the others fly out from behind it.</summary>
    private void ShowAll(Sequence step)
    {
        var count = rewards.Count;
        var scale = count > MostInRow ? 1 : 1.25f;
        allContainer.Object.LocalScale = new Vector3(scale);
        step.Insert(0, TweenBackground(backgroundColor, 0.05f));
        for (var index = 0; rewards.TryDequeue(out var reward); index++)
        {
            var card = reward.RewardView;
            card.Object.Active = true;
            card.HideDetails();
            card.Object.SetParent(allContainer.Object);
            card.Rect.AnchoredPosition = Vector2.Zero;
            var (start, seconds) = (CardsApart * index, GrowSeconds);
            card.Object.LocalScale = Vector3.Zero;
            if (card == currentReward)
            {
                (start, seconds) = (0, start + seconds);
                card.Object.LocalScale = new Vector3(SingleScale / scale);
            }
            step.Insert(start, card.Object.TweenScale(1, seconds).Ease(Eases.OutBack))
                .Insert(start, card.Rect.TweenAnchored(PlaceOf(index, count), seconds).Ease(Eases.OutBack));
        }
        ShowClaim(step);
    }

    private void ShowClaim(Sequence step) => step.Append(claimButton.Object.TweenScale(1, GrowSeconds).Ease(Eases.OutBack));

    /// <summary>Centred rows of about equal length.</summary>
    private static Vector2 PlaceOf(int index, int count)
    {
        var rows = (count + MostInRow - 1) / MostInRow;
        var columns = (count + rows - 1) / rows;
        var (row, column) = int.DivRem(index, columns);
        var inRow = int.Min(columns, count - row * columns);
        var cell = new Vector2(BaseRewardView.Width, BaseRewardView.Height) + new Vector2(MenuLayout.Gap + 8);
        return cell * new Vector2(column - (inRow - 1) / 2f, (rows - 1) / 2f - row);
    }
}
