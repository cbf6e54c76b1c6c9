-- The screens of parts open the dialog for recasting by its class, which therefore has to be loaded.
require("Armory/Recast")
