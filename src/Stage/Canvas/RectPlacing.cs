using System.Numerics;

namespace Cairnfall.Stage;

public static class RectPlacing
{
    extension(SceneObject parent)
    {
        /// <summary>A new object with a rectangle that fills this one.</summary>
        public Rect AddRect(string name)
        {
            var rect = new SceneObject(name, parent).Add<Rect>();
            return rect.Fill();
        }
    }

    extension(Rect rect)
    {
        public Rect AddRect(string name) => rect.Object.AddRect(name);

        /// <summary>Stretches with the parent, this far inside its sides.</summary>
        public Rect Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
        {
            (rect.AnchorMin, rect.AnchorMax) = (At.LowerLeft, At.UpperRight);
            (rect.OffsetMin, rect.OffsetMax) = (new(left, bottom), new(-right, -top));
            return rect;
        }

        /// <summary>A fixed size at a place of the parent (see At); x to the right, y up from there.</summary>
        public Rect Pin(Vector2 at, float x, float y, float width, float height)
        {
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (at, at, at);
            rect.SizeDelta = new(width, height);
            rect.AnchoredPosition = new(x, y);
            return rect;
        }

        /// <summary>As Pin, but keeps its own centre as pivot, for what is scaled or turned.</summary>
        public Rect PinCenter(Vector2 at, float x, float y, float width, float height)
        {
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (at, at, At.Center);
            rect.SizeDelta = new(width, height);
            rect.AnchoredPosition = new(x, y);
            return rect;
        }

        /// <summary>A strip of fixed height along the upper side.</summary>
        public Rect FillTop(float height, float margin = 0, float down = 0)
        {
            (rect.AnchorMin, rect.AnchorMax) = (At.UpperLeft, At.UpperRight);
            (rect.OffsetMin, rect.OffsetMax) = (new(margin, -down - height), new(-margin, -down));
            return rect;
        }

        /// <summary>A strip of fixed height along the lower side.</summary>
        public Rect FillBottom(float height, float margin = 0, float up = 0)
        {
            (rect.AnchorMin, rect.AnchorMax) = (At.LowerLeft, At.LowerRight);
            (rect.OffsetMin, rect.OffsetMax) = (new(margin, up), new(-margin, up + height));
            return rect;
        }

        /// <summary>
        /// For rows and grids: `corner` is the lower left corner, measured from the parent's. The anchor is the upper left, so that
        /// lists can read how far down an entry lies.
        /// </summary>
        internal void Occupy(Vector2 corner, Vector2 size)
        {
            (rect.AnchorMin, rect.AnchorMax) = (At.UpperLeft, At.UpperLeft);
            rect.SizeDelta = size;
            rect.AnchoredPosition = corner + size * rect.Pivot - new Vector2(0, rect.Parent?.Size.Y ?? 0);
        }
    }
}
