/*
 * Runs RandomMoveAroundTargetLeaf with its first argument left at default, passing on only the two
 * distances.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public sealed class RandomMoveLeaf(NodeParameter<Fixed> radius, NodeParameter<Fixed> distanceToSuccess = default)
    : RandomMoveAroundTargetLeaf(default, radius, distanceToSuccess);
