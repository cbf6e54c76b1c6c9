-- Tells in which lines scripts spend their time: a look every ten milliseconds, and the list when it ends.
local profile = require("jit.profile")
local shown = 20

local Profiler = {}

function Profiler.start(self)
    self.counts, self.total = {}, 0
    profile.start("li10", function(thread, samples)
        local place = profile.dumpstack(thread, "pl", 1)
        self.counts[place] = (self.counts[place] or 0) + samples
        self.total = self.total + samples
    end)
end

function Profiler.stop(self)
    profile.stop()
    local places = {}
    for place in pairs(self.counts) do places[#places + 1] = place end
    table.sort(places, function(a, b) return self.counts[a] > self.counts[b] end)
    local lines = { "Time in scripts: " .. self.total * 10 .. " ms" }
    for i = 1, math.min(shown, #places) do
        lines[#lines + 1] = ("%3d%% %s"):format(self.counts[places[i]] * 100 / self.total, places[i])
    end
    return table.concat(lines, "\n")
end

return Profiler
